#pragma once

#include "canvas/drawing/Drawing.h"
#include "components/pages/PageObject.h"

#include <QPointer>
#include <QQuickWindow>

/// Takes a colour by its code: while Alt is held, letters and digits make up the code; letting go of Alt takes the
/// colour.
class ColorCodeTyping : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(QQuickWindow *window READ window WRITE setWindow)
    Q_PROPERTY(Drawing *drawing MEMBER m_drawing)
    Q_PROPERTY(bool enabled MEMBER m_isEnabled)
    /// What is typed so far, in capitals.
    Q_PROPERTY(QString code READ code NOTIFY codeChanged)
    /// The first codes of the palette that begin like that.
    Q_PROPERTY(QStringList candidates READ candidates NOTIFY codeChanged)

public:
    using PageObject::PageObject;

    QQuickWindow *window() const { return m_window; }
    void setWindow(QQuickWindow *window);
    QString code() const { return m_code; }
    QStringList candidates() const;

    bool eventFilter(QObject *window, QEvent *event) override;

signals:
    void codeChanged();

private:
    /// Whether the key belongs to the code.
    bool press(const QKeyEvent &key);
    void setCode(const QString &code);
    void take(const QString &code);
    /// Keys go to a field or to something above the page.
    bool isElsewhere() const;

    QPointer<QQuickWindow> m_window;
    QPointer<Drawing> m_drawing;
    bool m_isEnabled = true;
    QString m_code;
};
