#pragma once

#include "core/sharing/SharedObjects.h"

#include <QCoro/QCoroTask>
#include <QSize>

class InventoryController;
class LanguageController;
class Preferences;
class Router;

/// Makes new canvases and opens them in the editor.
class CanvasCreator : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(CanvasCreator)

public:
    CanvasCreator(Preferences &preferences, InventoryController &inventory, const LanguageController &language,
                  Router &router, QObject *parent = nullptr);

    /// That of the last canvas.
    Q_INVOKABLE QSize usualSize() const;
    /// Why a text cannot be the number of cells along a side; empty if it can.
    Q_INVOKABLE QString problemWithSide(const QString &text) const;

    /// Opens a canvas in place of the present page. Without a name it gets one.
    Q_INVOKABLE void create(const QString &name, const QSize &size);

private:
    [[nodiscard]] QCoro::Task<> open(QString name, QSize size);

    Preferences &m_preferences;
    InventoryController &m_inventory;
    const LanguageController &m_language;
    Router &m_router;
    bool m_isCreating = false;
};
