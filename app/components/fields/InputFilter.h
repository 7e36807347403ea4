#pragma once

#include <QJSValue>
#include <QObject>
#include <QQmlEngine>
#include <QSet>

/// Corrects what a user types, pastes or composes into a text field. Bindings on the field's text stay alive.
class InputFilter : public QObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(QObject *field READ field WRITE setField REQUIRED)
    /// A function that gets a piece of the text and returns what may stay of it.
    Q_PROPERTY(QJSValue rule READ rule WRITE setRule)
    /// Keeps what comes in from making the text longer than this. What stood there already stays whole.
    Q_PROPERTY(int lengthLimit MEMBER m_lengthLimit)

public:
    using QObject::QObject;

    QObject *field() const { return m_field; }
    void setField(QObject *field);
    QJSValue rule() const { return m_rule; }
    void setRule(const QJSValue &rule) { m_rule = rule; }

    /// Call it after each edit.
    Q_INVOKABLE void apply() const;

private:
    Q_SLOT void noteText();
    QString allowed(const QString &piece) const;
    /// How long the text may be now.
    qsizetype limitFor(const QString &text, int caret) const;

    QObject *m_field = nullptr;
    QJSValue m_rule;
    int m_lengthLimit = 0;
    /// Before the present edit.
    QString m_text;
    /// Those that were too long and stood there all the same: an undo brings them back.
    QSet<QString> m_longTexts;
};
