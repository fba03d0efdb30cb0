namespace Tools;

/// <summary>Pictures side by side, small, each above its name.</summary>
static class ContactSheet
{
    const int MostColumns = 6, TileHeight = 576, Gap = 8, CaptionHeight = 28, Quality = 85;

    public static void Write(string file, IReadOnlyList<string> pictures, float widthPerHeight)
    {
        int width = (int)(TileHeight * widthPerHeight);
        int rows = (pictures.Count + MostColumns - 1) / MostColumns;
        int columns = (pictures.Count + rows - 1) / rows;
        var step = new SKSizeI(width + Gap, TileHeight + CaptionHeight + Gap);
        using var sheet = SKSurface.Create(new SKImageInfo(columns * step.Width + Gap, rows * step.Height + Gap));
        sheet.Canvas.Clear(Tone.Ink);
        foreach (var (index, picture) in pictures.Index())
        {
            var tile = Rects.Box(Gap + index % columns * step.Width, Gap + index / columns * step.Height, width, TileHeight);
            DrawTile(sheet.Canvas, picture, tile);
        }
        Save(sheet, file, SKEncodedImageFormat.Png);
    }

    /// <summary>In one row, at their own size and without names.</summary>
    public static void WriteStrip(string file, IReadOnlyList<string> pictures)
    {
        var size = SKBitmap.DecodeBounds(pictures[0]);
        using var strip = SKSurface.Create(new SKImageInfo(pictures.Count * (size.Width + Gap) - Gap, size.Height));
        strip.Canvas.Clear(Tone.Ink);
        foreach (var (index, picture) in pictures.Index())
            DrawPicture(strip.Canvas, picture, Rects.Box(index * (size.Width + Gap), 0, size.Width, size.Height));
        Save(strip, file, SKEncodedImageFormat.Jpeg);
    }

    static void Save(SKSurface surface, string file, SKEncodedImageFormat format)
    {
        using var image = surface.Snapshot();
        using var data = image.Encode(format, Quality);
        File.WriteAllBytes(file, data.ToArray());
    }

    static void DrawPicture(SKCanvas canvas, string picture, SKRect tile)
    {
        using var image = SKImage.FromEncodedData(picture);
        canvas.DrawImage(image, tile, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    }

    static void DrawTile(SKCanvas canvas, string picture, SKRect tile)
    {
        DrawPicture(canvas, picture, tile);
        string name = Path.GetFileNameWithoutExtension(picture);
        TextPainter.Draw(canvas, name, tile.MidX, tile.Bottom + CaptionHeight / 2f, Style.Tag, Tone.Text, Align.Centre, fit: tile.Width);
    }
}
