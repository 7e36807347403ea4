#pragma once

#include <QStringList>

/// Writes all texts of the program, also those that can be seen already, in the letters of a language. Japanese and
/// Korean draw many signs otherwise than Chinese does.
void useFontOf(const QString &languageCode);

/// The fonts that have emoji in colour, on Windows and elsewhere.
QStringList emojiFonts();
