#pragma once

#include <QString>

/// A text of somebody for the middle of a sentence: in one line, and without the signs that turn what stands behind it.
inline QString plainLine(QString text)
{
    const auto turns = [](QChar sign) {
        return (sign >= u'\u202A' && sign <= u'\u202E') || (sign >= u'\u2066' && sign <= u'\u2069');
    };
    return text.removeIf(turns).simplified();
}
