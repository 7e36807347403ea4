#include "SupportedLanguages.h"

#include <QHash>
#include <QStringList>
#include <algorithm>

QString LocaleTag::name() const
{
    QStringList parts = {language, script, country};
    parts.removeAll(QString());
    return parts.join('_');
}

std::span<const SupportedLanguage> supportedLanguages()
{
    static const SupportedLanguage languages[] = {
        {"zh", "简体中文", {"zh", "", ""}, "zh-CN"},
        {"zh-TW", "繁體中文（台灣）", {"zh", "", "TW"}, "zh-TW"},
        {"zh-HK", "繁體中文（香港）", {"zh", "", "HK"}, "zh-HK"},
        {"en", "English", {"en", "", ""}, "en"},
        {"ja", "日本語", {"ja", "", ""}, "ja-JP"},
        {"ko", "한국어", {"ko", "", ""}, "ko-KR"},
        {"th", "ไทย", {"th", "", ""}, "th-TH"},
        {"vi", "Tiếng Việt", {"vi", "", ""}, "vi-VN"},
        {"ru", "Русский", {"ru", "", ""}, "ru-RU"},
        {"es", "Español", {"es", "", ""}, "es-ES"},
        {"fr", "Français", {"fr", "", ""}, "fr-FR"},
        {"de", "Deutsch", {"de", "", ""}, "de-DE"},
        {"pt-BR", "Português (Brasil)", {"pt", "", "BR"}, "pt-BR"},
        {"it", "Italiano", {"it", "", ""}, "it-IT"},
        {"id", "Bahasa Indonesia", {"id", "", ""}, "id-ID"},
    };
    return languages;
}

QString canonicalLanguageCode(const LocaleTag &locale)
{
    // The registry lists many more renamed subtags, but none of them leads to a language of the program.
    static const QHash<QString, QString> renamed = {
        {"in", "id"}, {"iw", "he"}, {"ji", "yi"}, {"jw", "jv"}, {"mo", "ro"},
    };
    return renamed.value(locale.language, locale.language);
}

const SupportedLanguage &matchSupportedLanguage(const LocaleTag &locale)
{
    const auto languages = supportedLanguages();
    const QString language = canonicalLanguageCode(locale);
    const auto exact = std::ranges::find_if(languages, [&](const SupportedLanguage &row) {
        return row.locale.language == language && row.locale.script == locale.script
            && row.locale.country == locale.country;
    });
    if (exact != languages.end())
        return *exact;
    const auto sameLanguage =
        std::ranges::find_if(languages, [&](const auto &row) { return row.locale.language == language; });
    return sameLanguage == languages.end() ? languages.front() : *sameLanguage;
}

const SupportedLanguage &languageByCode(const QString &code)
{
    const auto languages = supportedLanguages();
    const auto row = std::ranges::find(languages, code, &SupportedLanguage::code);
    return row == languages.end() ? languages.front() : *row;
}
