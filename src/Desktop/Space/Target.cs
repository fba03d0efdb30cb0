using Raylib_cs;

namespace Desktop;

/// <summary>A picture on the graphics card that can be drawn into.</summary>
sealed class Target
{
    RenderTexture2D texture;

    public int Width => texture.Texture.Width;
    public int Height => texture.Texture.Height;
    public uint Framebuffer => texture.Id;
    public uint Texture => texture.Texture.Id;

    public void Resize(int width, int height)
    {
        if (width == Width && height == Height)
            return;
        if (texture.Id != 0)
            Raylib.UnloadRenderTexture(texture);
        texture = Raylib.LoadRenderTexture(width, height);
        Raylib.SetTextureFilter(texture.Texture, TextureFilter.Bilinear);
        Raylib.SetTextureWrap(texture.Texture, TextureWrap.Clamp);
    }

    ~Target()
    {
        var texture = this.texture;
        if (texture.Id != 0)
            OpenGl.FreeLater(() => Raylib.UnloadRenderTexture(texture));
    }
}
