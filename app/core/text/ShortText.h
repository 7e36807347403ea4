#pragma once

#include <QString>

/// The beginning of a text, without half a character at its end.
inline QString shortText(const QString &text, qsizetype longest)
{
    const bool cutsCharacter = text.size() > longest && longest > 0 && text[longest - 1].isHighSurrogate();
    return text.left(cutsCharacter ? longest - 1 : longest);
}
