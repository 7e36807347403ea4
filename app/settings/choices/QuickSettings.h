#pragma once

#include "core/sharing/SharedObjects.h"

#include <QCoro/QCoroTask>
#include <QObject>
#include <functional>

class EditorPanels;
class LanguageController;
class Layers;
class Metrics;
class Theme;

/// Settings that the user changes in a small dialog, or a sheet in a narrow window, and that take effect at once.
class QuickSettings : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(QuickSettings)

public:
    QuickSettings(Theme &theme, LanguageController &language, EditorPanels &editorPanels, const Metrics &metrics,
                  Layers &layers);

    Q_INVOKABLE void chooseTheme();
    Q_INVOKABLE void chooseLanguage();
    Q_INVOKABLE void chooseEditor();

private:
    using Apply = std::function<void(const QVariant &choice)>;

    [[nodiscard]] QCoro::Task<> offer(QString titleKey, QVariantList options, QVariant current, Apply apply);

    Theme &m_theme;
    LanguageController &m_language;
    EditorPanels &m_editorPanels;
    const Metrics &m_metrics;
    Layers &m_layers;
};
