#pragma once

#include "core/sharing/SharedObjects.h"

#include <QQmlParserStatus>

/// Stands beside QObject in the class of what a view makes for itself, and gives it the objects that the program has
/// once: `shared<HttpClient>()`. They are there from the first property that is set until the end.
class UsesSharedObjects : public QQmlParserStatus {
public:
    template <class Type> Type &shared() const { return SharedObjects::of<Type>(*m_engine); }

    void classBegin() override { m_engine = qmlEngine(dynamic_cast<QObject *>(this)); }
    void componentComplete() override { }

private:
    /// A view that is closing has none any more, while what it made may still be busy.
    QQmlEngine *m_engine = nullptr;
};
