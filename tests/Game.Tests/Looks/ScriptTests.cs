using SkiaSharp;

namespace Tests;

public class ScriptTests : GameTest
{
    static List<string> Written => Proof.Take().Texts.ConvertAll(text => text.Text);

    [Theory]
    [InlineData("星を3つ集めると、この枠が埋まります。「ブースター」をチェックしよう！")]
    [InlineData("赢得三颗星，就能得到一个宝箱。（别忘了“加速器”！）")]
    public void Unspaced_scripts_wrap_anywhere_but_before_a_closing_and_after_an_opening_sign(string text)
    {
        var label = Show(new Label(text) { Wraps = true });
        for (label.Width = 130; label.Width < 400; label.Width += 12)
        {
            var lines = Written;
            Assert.Equal(text, string.Concat(lines));
            Assert.True(lines.Count > 1);
            Assert.DoesNotContain(lines, line => "、。，！）」”ーッェ".Contains(line[0]) || "（「“".Contains(line[^1]));
        }
    }

    [Theory]
    [InlineData("你有车，我有茶。", "咱们去搅黄谁的夜晚吧。")]
    [InlineData("ほかのみんなのターボが", "終わるまえだ。")]
    public void Unspaced_scripts_keep_clauses_and_words_whole_where_that_costs_no_line(string first, string second)
    {
        var label = Show(new Label(first + second) { Wraps = true });
        label.Width = label.Style.Size * 12.5f;

        Assert.Equal([first, second], Written);
    }

    [Fact]
    public void Hindi_is_typed_out_by_whole_letters()
    {
        var label = Show(new Label("ट्रॉफ़ी जीतें"));
        var seen = new List<string>();
        for (label.VisibleLetters = 0; label.VisibleLetters <= label.Text.Length; label.VisibleLetters++)
            seen.AddRange(Written);

        Assert.Equal(["ट्रॉ", "ट्रॉफ़ी", "ट्रॉफ़ी ", "ट्रॉफ़ी जी", "ट्रॉफ़ी जीतें"], seen.Distinct());
    }

    /// <summary>The wide 8 must stand on the given side of the narrow 1.</summary>
    [Theory]
    [InlineData("س 888/111", true)]
    [InlineData("س 888: 111", false)]
    [InlineData("س Robin 888 111", true)]
    public void Numbers_in_an_Arabic_sentence_keep_their_order(string text, bool eightsAreLeft)
    {
        Assert.Equal(eightsAreLeft, MiddleOfInk(text) < MiddleOfInk(text.Replace('8', '#').Replace('1', '8').Replace('#', '1')));

        static double MiddleOfInk(string text)
        {
            using var picture = new SKBitmap(400, 60);
            using var canvas = new SKCanvas(picture);
            canvas.Clear();
            TextPainter.Draw(canvas, text, 0, 30, Style.Strong, SKColors.White);
            return picture.Pixels.Index().Where(pixel => pixel.Item.Alpha > 127).Average(pixel => pixel.Index % picture.Width);
        }
    }
}
