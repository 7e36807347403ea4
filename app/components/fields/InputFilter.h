#pragma once

#include <QJSValue>
#include <QObject>
#include <QQmlEngine>

/// Corrects what a user types, pastes or composes into a text field. Bindings on the field's text stay alive.
class InputFilter : public QObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(QObject *field MEMBER m_field REQUIRED)
    /// A function that gets a piece of the text and returns what may stay of it.
    Q_PROPERTY(QJSValue rule READ rule WRITE setRule)
    Q_PROPERTY(int lengthLimit MEMBER m_lengthLimit)

public:
    using QObject::QObject;

    QJSValue rule() const { return m_rule; }
    void setRule(const QJSValue &rule) { m_rule = rule; }

    /// Call it after each edit.
    Q_INVOKABLE void apply() const;

private:
    QString allowed(const QString &piece) const;

    QObject *m_field = nullptr;
    QJSValue m_rule;
    int m_lengthLimit = 0;
};
