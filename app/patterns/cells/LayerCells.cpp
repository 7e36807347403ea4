/*
 * Keeps each text once and gives it a number, which the grid stores for the cells. Numbers follow
 * the order in which texts came in, so two equal pictures may number them differently, and
 * comparing has to translate.
 */
#include "LayerCells.h"

qsizetype LayerCells::count() const { return m_numbers.count(); }

void LayerCells::set(int x, int y, const QString &code) { m_numbers.set(x, y, numberOf(code)); }

LayerCells::Number LayerCells::numberOf(const QString &code)
{
    if (code.isEmpty())
        return 0;
    // A new text starts as 0 here, which marks it as unknown. Appending comes first, so the first
    // text gets 1.
    Number &number = m_numberOfText[code];
    if (!number) {
        m_texts.append(code);
        number = Number(m_texts.size());
    }
    return number;
}

QList<int> LayerCells::countByNumber() const
{
    QList<int> counts(m_texts.size() + 1);
    m_numbers.visit([&](int, int, Number number) { ++counts[number]; });
    return counts;
}

bool LayerCells::operator==(const LayerCells &other) const
{
    // With equal counts it is enough to check the cells of this side; any extra cell in the other
    // would show here.
    if (count() != other.count())
        return false;
    QList<Number> numberInOther(m_texts.size() + 1);
    // A text that the other lacks gets 0, which makes the first cell using it differ.
    for (Number number = 1; number <= Number(m_texts.size()); ++number)
        numberInOther[number] = other.m_numberOfText.value(m_texts[number - 1]);
    bool same = true;
    m_numbers.visit([&](int x, int y, Number number) {
        same = same && numberInOther[number] && numberInOther[number] == other.m_numbers.at(x, y);
    });
    return same;
}
