/*
 * Holds the editable colours as list rows and emits changed() when they change. Rows may lack a
 * code while the user works; colors() leaves those out, and all() keeps them.
 */
#include "CustomColorRows.h"

static bool hasNoCode(const PixelColor &color) { return color.code.isEmpty(); }

CustomColorRows::CustomColorRows(QObject *parent)
    : ListRows([](const QVariant &item) { return QString::number(item.value<CustomColorRow>().id); }, parent)
{
}

void CustomColorRows::add(const QList<PixelColor> &colors)
{
    QVariantList rows;
    // Ids count up from 1 and are not given again after a removal, so two rows with equal code and
    // colour stay distinct.
    for (const PixelColor &color : colors)
        rows += QVariant::fromValue(CustomColorRow{++m_lastId, color.code, color.color});
    append(rows);
    emit changed();
}

void CustomColorRows::remove(int row)
{
    if (!hasRow(row))
        return;
    // The comparison includes the id, so just this row goes.
    removeAll([removed = at(row)](const QVariant &item) { return item == removed; });
    emit changed();
}

void CustomColorRows::write(int row, const CustomColorRow &changedRow)
{
    if (replace(row, QVariant::fromValue(changedRow)))
        emit changed();
}

void CustomColorRows::writeCode(int row, const QString &code)
{
    if (!hasRow(row))
        return;
    auto changedRow = at(row).value<CustomColorRow>();
    changedRow.code = code;
    write(row, changedRow);
}

void CustomColorRows::setColor(int row, const QString &hex)
{
    auto changedRow = at(row).value<CustomColorRow>();
    changedRow.hex = hex;
    write(row, changedRow);
}

QVariantList CustomColorRows::othersThan(int row) const
{
    QList<PixelColor> others = all();
    // The row must go before those without a code, or its index would shift: with codes "", A1, A2
    // and row 1, A2 would be dropped instead of A1.
    others.removeAt(row);
    others.removeIf(hasNoCode);
    return FieldForm<QList<PixelColor>>::show(others).toList();
}

QList<PixelColor> CustomColorRows::all() const
{
    QList<PixelColor> colors;
    for (int row = 0; row < rowCount(); ++row) {
        const auto entry = at(row).value<CustomColorRow>();
        // Trimmed here, so a code of mere spaces counts as missing.
        colors += {entry.code.trimmed(), entry.hex};
    }
    return colors;
}

QList<PixelColor> CustomColorRows::colors() const
{
    QList<PixelColor> colors = all();
    colors.removeIf(hasNoCode);
    return colors;
}
