#pragma once

#include <QQmlEngine>
#include <functional>

/// Tells a view what is wrong with a name while the user writes it.
class NameRule : public QObject {
    Q_OBJECT
    QML_ANONYMOUS

public:
    /// Takes a function that answers the key of a text; an empty one when all is well.
    explicit NameRule(std::function<QString(const QString &name)> problem)
        : m_problem(std::move(problem))
    {
    }

    Q_INVOKABLE QString problemOf(const QString &name) const { return m_problem(name); }

private:
    const std::function<QString(const QString &)> m_problem;
};
