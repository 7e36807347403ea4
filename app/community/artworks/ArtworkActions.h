#pragma once

#include "api/artworks/ArtworkSummary.h"
#include "core/sharing/SharedObjects.h"

#include <QHash>
#include <QObject>
#include <functional>

/// What can be done with a work, wherever it is shown. The rooms that do it hang it in here when the program starts:
///
///     artworkActions.provide("quickEdit", [this](const ArtworkSummary &artwork) { … });
///
/// The ArtworkActionSheet shows most of them.
class ArtworkActions : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(ArtworkActions)

public:
    using Action = std::function<void(const ArtworkSummary &)>;

    explicit ArtworkActions(QObject *parent)
        : QObject(parent)
    {
    }

    void provide(const QString &name, Action action) { m_actions.insert(name, std::move(action)); }

    Q_INVOKABLE void run(const QString &name, const ArtworkSummary &artwork) const { m_actions.value(name)(artwork); }

private:
    QHash<QString, Action> m_actions;
};
