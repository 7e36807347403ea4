#pragma once

#include <QQuickItem>

/// Has a screen reader say what changes while the keyboard stays where it is, `Speech.text: error`. Qt 6.4 tells
/// Windows whom the keyboard goes to, but neither that a view has another name or description now, nor that a message
/// comes up.
class Speech : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("")
    QML_ATTACHED(Speech)

    /// Said whenever it changes while the view has the keyboard. Who gets the keyboard is read out as a whole anyway.
    Q_PROPERTY(QString text MEMBER m_text WRITE setText NOTIFY textChanged)

public:
    explicit Speech(QQuickItem &view);
    static Speech *qmlAttachedProperties(QObject *view) { return new Speech(*qobject_cast<QQuickItem *>(view)); }

    void setText(const QString &text);
    /// Says it at once, wherever the keyboard is.
    Q_INVOKABLE void say(const QString &text);

signals:
    void textChanged();

private:
    void noticeKeyboard();

    QQuickItem &m_view;
    QString m_text;
    bool m_hasKeyboard = false;
};
