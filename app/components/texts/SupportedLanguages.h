#pragma once

#include <QString>
#include <span>

/// A locale by its subtags, as a system or a settings file names it.
struct LocaleTag {
    QString language;
    QString script;
    QString country;

    QString name() const;
};

struct SupportedLanguage {
    QString code;
    QString nativeName;
    LocaleTag locale;
    QString tag;

    QString fileName() const { return code + QStringLiteral(".json"); }
};

std::span<const SupportedLanguage> supportedLanguages();

/// The language that serves a locale best; Simplified Chinese when none does.
const SupportedLanguage &matchSupportedLanguage(const LocaleTag &locale);

/// The language with this code; Simplified Chinese when there is none.
const SupportedLanguage &languageByCode(const QString &code);

/// The present form of a language subtag that has been renamed, such as "in" for Indonesian.
QString canonicalLanguageCode(const LocaleTag &locale);
