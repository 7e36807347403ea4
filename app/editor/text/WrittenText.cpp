/*
 * Keeps a picture of the text in step with the text and with the shared TextStyle, and turns its
 * pixels into floating cells when it is placed. A font that has loaded goes into TextStyle, whose
 * signal then brings the redraw, so nothing here draws after a load by itself.
 */
#include "WrittenText.h"

#include "canvas/drawing/Drawing.h"
#include "components/fonts/PixelFonts.h"
#include "editor/text/TextPicture.h"
#include "editor/text/TextStyle.h"

void WrittenText::componentComplete()
{
    connect(this, &WrittenText::textChanged, this, &WrittenText::draw);
    connect(&shared<TextStyle>(), &TextStyle::changed, this, &WrittenText::draw);
    draw();
}

void WrittenText::draw()
{
    const TextStyle &style = shared<TextStyle>();
    m_picture = textPicture(m_text, shared<PixelFonts>().familyOf(style.font), style.size, style.color());
    emit drawn();
}

void WrittenText::takeFont(const PixelFont &font)
{
    m_wantedFont = font.id;
    load(font, [this, font] { tell("textInputDialogFontLoadFailed", {{"font", font.name}}); });
}

void WrittenText::beginWith(const PixelFont &font)
{
    // A font that is wanted but still loading counts as well, so this cannot displace what
    // takeFont has asked for.
    if (shared<TextStyle>().hasFont || m_wantedFont)
        return;
    m_wantedFont = font.id;
    load(font, [] {});
}

void WrittenText::load(const PixelFont &font, const std::function<void()> &fail)
{
    const auto load = [this, font] { return shared<PixelFonts>().load(font); };
    loading->runFor(font.id, load, [this, font, fail](bool isLoaded) {
        // A font that arrives late is dropped: when 3 and then 5 are taken, the arrival of 3
        // changes nothing.
        if (!isLoaded)
            fail();
        else if (font.id == m_wantedFont)
            shared<TextStyle>().setFont(font);
    });
}

void WrittenText::place(Drawing *drawing, QPoint cell) const
{
    const CellColor paint = shared<TextStyle>().paint();
    LayerPixels cells;
    for (int y = 0; y < m_picture.height(); ++y) {
        for (int x = 0; x < m_picture.width(); ++x) {
            // textPicture leaves 0 in pixels that are no cells.
            if (m_picture.pixel(x, y))
                cells.set(x, y, paint);
        }
    }
    drawing->selection().letFloat(cells, cell);
}
