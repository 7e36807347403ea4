/*
 * Recognises column titles by word lists. Words for amounts must open the title, whereas those for
 * prices, dates and weights may stand anywhere in it.
 */
#include "ColumnTitles.h"

#include <QRegularExpression>

// Without Unicode properties, \b would find no edge at Cyrillic words such as "цена".
static constexpr auto anyCase =
    QRegularExpression::CaseInsensitiveOption | QRegularExpression::UseUnicodePropertiesOption;

bool isQuantity(const QString &title)
{
    // The lookahead admits "Qty (bags)" but neither "Counter" nor "Count per bag".
    static const QRegularExpression quantity(
        "^(?:qty|quantity|count|pcs|pieces|menge|anzahl|stück|quantité|qté|cantidad|quantità|"
        "quantidade|jumlah|количество|кол-во|数量|數量|个数|個数|件数|件數|수량|จำนวน|số lượng)(?! ?\\p{L})",
        anyCase);
    return title.contains(quantity);
}

bool countsBeads(const QString &title)
{
    static const QRegularExpression beads("^(?:(?:number of )?beads|perlen|perles|颗数|粒数)(?! ?\\p{L})", anyCase);
    return title.contains(beads);
}

bool countsNoBeads(const QString &title)
{
    static const QRegularExpression others(
        "\\b(?:price|preis|prix|precio|preço|prezzo|harga|цена|giá|date|datum|fecha|data|дата|tanggal|ngày|weight|"
        "gewicht|poids)\\b|价|價|価|金额|金額|小计|小計|日期|日付|重|가격|날짜|ราคา|วันที่",
        anyCase);
    return title.contains(others);
}
