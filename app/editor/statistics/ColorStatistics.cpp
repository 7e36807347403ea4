/*
 * Counts the colours of a drawing once, in the background, when the component is complete, and
 * keeps the result for the list, the coverage and the copied text. Until counted() is emitted,
 * m_colors has no value and these treat it as an empty list.
 */
#include "ColorStatistics.h"

#include "components/texts/Clipboard.h"
#include "components/texts/LanguageController.h"
#include "core/tasks/InBackground.h"
#include "core/tasks/RunAlone.h"
#include "editor/statistics/ColorNames.h"
#include "editor/statistics/SeenColors.h"
#include "patterns/colors/HexColor.h"

void ColorStatistics::componentComplete()
{
    m_canvas = m_drawing->size();
    runAlone(count());
}

QCoro::Task<> ColorStatistics::count()
{
    const QPointer self(this);
    // The worker gets its own values of layers, size and palette and does not reach into the
    // drawing.
    const auto work = [layers = m_drawing->layers(), canvas = m_canvas, palette = m_drawing->colors()] {
        return seenColors(layers, canvas, palette);
    };
    const QList<SeenColor> seen = co_await inBackground(work);
    if (!self)
        co_return;
    const LanguageController &language = shared<LanguageController>();
    // Sets an empty list even if no colour is found, which tells a finished count from one still
    // running.
    m_colors.emplace();
    for (const auto &[code, color, count] : seen)
        *m_colors += {code.isEmpty() ? language.translate(colorNameKey(color)) : code, hexOf(color), count};
    emit counted();
}

QVariantList ColorStatistics::colorsForQml() const
{
    return FieldForm<QList<ColorStatistic>>::show(m_colors.value_or(QList<ColorStatistic>())).toList();
}

QString ColorStatistics::coverage() const
{
    qint64 painted = 0;
    for (const ColorStatistic &color : m_colors.value_or(QList<ColorStatistic>()))
        painted += color.count;
    // With 420 painted cells of 29 x 29, which are 841, the result is 49.9%.
    const double cells = double(m_canvas.width()) * m_canvas.height();
    return QString::number(double(painted) / cells * 100, 'f', 1) + '%';
}

void ColorStatistics::copy() const
{
    QString text;
    // One line for each colour, with its name, its count and its hex text without the first
    // character.
    for (const ColorStatistic &color : m_colors.value_or(QList<ColorStatistic>()))
        text += QString("%1 %2 (%3)\n").arg(color.name).arg(color.count).arg(color.color.sliced(1));
    if (text.isEmpty())
        return;
    Clipboard().copy(text);
    tell("editorStatisticsCopied");
}
