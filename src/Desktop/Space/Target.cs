using Raylib_cs;

namespace Desktop;

/// <summary>A picture on the graphics card that can be drawn into.</summary>
sealed class Target
{
    RenderTexture2D texture;
    SKImage? image;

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

    /// <summary>For the interface, until the size changes.</summary>
    public SKImage ToImage(GRContext context)
    {
        image?.Dispose();
        using var own = new GRBackendTexture(Width, Height, false, new GRGlTextureInfo(0x0DE1, Texture, 0x8058)); // 2D, RGBA8
        image = SKImage.FromTexture(context, own, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888, SKAlphaType.Premul);
        GC.SuppressFinalize(image); // it would be freed while the window draws
        return image;
    }

    ~Target() => OpenGl.FreeLater(Free);

    void Free()
    {
        image?.Dispose();
        if (texture.Id != 0)
            Raylib.UnloadRenderTexture(texture);
    }
}
