#include "QuickSettings.h"

#include "components/layers/Layers.h"
#include "components/texts/LanguageController.h"
#include "components/theme/Theme.h"
#include "core/tasks/RunAlone.h"

QuickSettings::QuickSettings(Theme &theme, LanguageController &language, Layers &layers, QObject *parent)
    : QObject(parent)
    , m_theme(theme)
    , m_language(language)
    , m_layers(layers)
{
}

static QVariantMap option(const QVariant &value, const QString &icon, const QString &label)
{
    return {{"value", value}, {"icon", icon}, {"label", label}};
}

void QuickSettings::chooseTheme()
{
    const QVariantList options = {option(0, "light_mode", m_language.translate("settingsLightTheme")),
                                  option(1, "dark_mode", m_language.translate("settingsDarkTheme"))};
    runAlone(offer("settingsThemeMode", options, m_theme.isDark() ? 1 : 0,
                   [this](const QVariant &mode) { m_theme.setThemeMode(mode.toInt()); }));
}

void QuickSettings::chooseLanguage()
{
    QVariantList options;
    for (const SupportedLanguage &language : supportedLanguages())
        options << option(language.code, "translate", language.nativeName);
    runAlone(offer("settingsLanguage", options, m_language.code(),
                   [this](const QVariant &code) { m_language.switchLanguage(code.toString()); }));
}

QCoro::Task<> QuickSettings::offer(QString titleKey, QVariantList options, QVariant current, Apply apply)
{
    const QPointer self(this);
    const QVariantMap picker{{"title", m_language.translate(titleKey)}, {"options", options}, {"current", current}};
    const QVariant choice = co_await m_layers.ask("Tessellane.Components/OptionPickerDialog", picker);
    if (self && choice.isValid())
        apply(choice);
}
