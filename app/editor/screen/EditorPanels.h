#pragma once

#include "core/record/Record.h"
#include "core/sharing/SharedObjects.h"
#include "editor/screen/EditorChoices.h"

#include <QObject>

class Preferences;

struct EditorPanelSettings {
    Q_GADGET
    /// Shows all tools; else only a button to bring them back.
    FIELD(bool, toolRailExpanded, true)
    FIELD(bool, colorPanelVisible, true)
    FIELD(bool, layerPanelVisible)

    bool operator==(const EditorPanelSettings &) const = default;
};

/// In which editor the user draws, which panels he wants to see around the canvas, and where. Kept between runs.
class EditorPanels : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(EditorPanels)

    Q_PROPERTY(EditorPanelSettings settings READ settings NOTIFY settingsChanged)
    /// "advanced" or "basic".
    Q_PROPERTY(QString openMode READ openMode WRITE setOpenMode NOTIFY openModeChanged)
    /// "sidebar" or "dock".
    Q_PROPERTY(QString toolbarLayout READ toolbarLayout WRITE setToolbarLayout NOTIFY toolbarLayoutChanged)

public:
    explicit EditorPanels(Preferences &preferences, QObject *parent = nullptr);

    const EditorPanelSettings &settings() const { return m_settings; }
    /// Takes the fields that are given: change({layerPanelVisible: true}).
    Q_INVOKABLE void change(const QJsonObject &fields);

    QString openMode() const { return nameOf(m_openMode); }
    void setOpenMode(const QString &name);

    QString toolbarLayout() const { return nameOf(m_toolbarLayout); }
    void setToolbarLayout(const QString &name);

signals:
    void settingsChanged();
    void openModeChanged();
    void toolbarLayoutChanged();

private:
    Preferences &m_preferences;
    EditorPanelSettings m_settings;
    EditorOpenMode m_openMode;
    EditorToolbarLayout m_toolbarLayout;
};
