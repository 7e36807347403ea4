/*
 * Quotes UTF-8 text in a single pass over one buffer, and leaves control characters and invalid
 * UTF-8 to the general JSON writer.
 */
#include "QuoteJson.h"

#include "core/json/JsonText.h"

QByteArray quoteJson(const QByteArray &text)
{
    const bool isPlain = QUtf8StringView(text.data(), text.size()).isValidUtf8()
        && std::ranges::none_of(text, [](uchar sign) { return sign < ' '; });
    if (!isPlain)
        return writeJson(QString::fromUtf8(text));
    // Enough for the worst case: three quotation marks become 2 * 3 + 2 = 8 bytes.
    QByteArray json(2 * text.size() + 2, Qt::Uninitialized);
    char *end = json.data();
    *end++ = '"';
    for (const char sign : text) {
        if (sign == '"' || sign == '\\')
            *end++ = '\\';
        *end++ = sign;
    }
    *end++ = '"';
    json.truncate(end - json.constData());
    return json;
}
