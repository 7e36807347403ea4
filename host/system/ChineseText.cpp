#include "ChineseText.h"

#ifdef _WIN32
#include <windows.h>

static QString decode(UINT encoding, const QByteArray &bytes)
{
    const auto write = [&](wchar_t *letters, int room) {
        return MultiByteToWideChar(encoding, MB_ERR_INVALID_CHARS, bytes.constData(), int(bytes.size()), letters, room);
    };
    std::wstring text(size_t(write(nullptr, 0)), L' ');
    write(text.data(), int(text.size()));
    return text.empty() ? QString() : QString::fromStdWString(text);
}

QString chineseText(const QByteArray &bytes)
{
    const QString text = decode(54936, bytes);
    return text.isNull() ? decode(936, bytes) : text; // Wine only has this older part of it
}
#else
#include <QStringDecoder>

QString chineseText(const QByteArray &bytes)
{
    QStringDecoder decoder("GB18030");
    const QString text = decoder(bytes);
    return decoder.hasError() ? QString() : text;
}
#endif
