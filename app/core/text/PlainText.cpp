/*
 * Turns a variant into text, writing whole doubles below 1e15 as integers: 100000.0 gives
 * "100000", 0.5 stays "0.5".
 */
#include "PlainText.h"

#include <QLocale>
#include <cmath>

QString plainText(const QVariant &value)
{
    if (value.typeId() != QMetaType::Double)
        return value.toString();
    const double number = value.toDouble();
    const bool isWhole = number == std::trunc(number) && std::abs(number) < 1e15;
    return isWhole ? QString::number(qint64(number)) : QString::number(number, 'g', QLocale::FloatingPointShortest);
}
