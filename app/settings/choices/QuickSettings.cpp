/*
 * Lets the user pick the theme, the language or the editor's opening mode from a short list. Each
 * chooser builds option maps and passes them on with the current value and a function that applies
 * a choice. One coroutine then shows them as a menu or a dialog, awaits the answer and calls that
 * function. The value in an option is both what is compared with the current one and what the
 * setter receives, so the two must agree.
 */
#include "QuickSettings.h"

#include "components/layers/Layers.h"
#include "components/metrics/Metrics.h"
#include "components/texts/LanguageController.h"
#include "components/theme/Theme.h"
#include "core/tasks/RunAlone.h"
#include "editor/screen/EditorPanels.h"

QuickSettings::QuickSettings(Theme &theme, LanguageController &language, EditorPanels &editorPanels,
                             const Metrics &metrics, Layers &layers)
    : m_theme(theme)
    , m_language(language)
    , m_editorPanels(editorPanels)
    , m_metrics(metrics)
    , m_layers(layers)
{
}

static QVariantMap option(const QVariant &value, const QString &icon, const QString &label, const QString &hint = {})
{
    return {{"value", value}, {"icon", icon}, {"label", label}, {"hint", hint}};
}

void QuickSettings::chooseTheme()
{
    // The values 0 and 1 are the theme modes handed to the setter, and the current value below
    // must use the same numbers: a dark theme gives 1 and marks the second option.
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

void QuickSettings::chooseEditor()
{
    const QVariantList options = {
        option("basic", "brush", m_language.translate("editorOpenModeBasic"),
               m_language.translate("editorOpenModeBasicDesc")),
        option("advanced", "design_services", m_language.translate("editorOpenModeAdvanced"),
               m_language.translate("editorOpenModeAdvancedDesc")),
    };
    runAlone(offer("editorOpenModeTitle", options, m_editorPanels.openMode(),
                   [this](const QVariant &mode) { m_editorPanels.setOpenMode(mode.toString()); }));
}

/// The same as entries of a menu.
static QVariantList withMark(QVariantList options, const QVariant &current)
{
    for (QVariant &option : options) {
        // toMap() returns a copy, so the changed entry has to be written back into the list.
        QVariantMap entry = option.toMap();
        entry["checked"] = entry["value"] == current;
        option = entry;
    }
    return options;
}

// The arguments are taken by value, since the coroutine goes on after the chooser and its local
// list are gone.
QCoro::Task<> QuickSettings::offer(QString titleKey, QVariantList options, QVariant current, Apply apply)
{
    const QPointer self(this);
    const QString title = m_language.translate(titleKey);
    // A menu is a sheet in a narrow window; in a wide one it would need a button beside it.
    const QVariant choice = co_await (
        m_metrics.width() < 600
            ? m_layers.ask("Tessellane.Components/ActionMenu",
                           {{"title", title}, {"entries", withMark(options, current)}})
            : m_layers.ask("Tessellane.Components/OptionPickerDialog",
                           {{"title", title}, {"options", options}, {"current", current}}));
    // An invalid answer means that nothing was chosen. The function to apply holds a bare pointer
    // to this object, so it may run only while the object still exists.
    if (self && choice.isValid())
        apply(choice);
}
