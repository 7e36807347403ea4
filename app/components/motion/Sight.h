#pragma once

#include <QPointer>
#include <QQuickItem>
#include <QQuickWindow>

/// Whether a view can be seen now, `view.Sight.isSeen`: its window is shown, and no page or list has scrolled it away.
class Sight : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("")
    QML_ATTACHED(Sight)

    Q_PROPERTY(bool isSeen READ isSeen NOTIFY changed)

public:
    explicit Sight(QQuickItem &view);
    static Sight *qmlAttachedProperties(QObject *view) { return new Sight(*qobject_cast<QQuickItem *>(view)); }

    bool isSeen() const { return m_isSeen; }

signals:
    void changed();

private:
    void watch(QQuickWindow *window);
    void look();

    const QQuickItem &m_view;
    QPointer<QQuickWindow> m_window;
    bool m_isSeen = false;
};
