#pragma once

#include <QBasicTimer>
#include <QPointF>
#include <QPointer>
#include <QQuickItem>
#include <optional>

/// Tells whether its parent looks pressed, without ever taking a press away from it or from what lies inside it:
///
///     PressFeedback { id: press }
///
/// The look starts at once, stays for a moment after a quick tap, and ends when the pointer moves on to scroll.
/// Scale a view inside the parent, not the parent: a parent that shrinks under the pointer loses taps at its edge.
class PressFeedback : public QQuickItem {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(bool pressed READ pressed NOTIFY pressedChanged)
    Q_PROPERTY(qreal tolerance MEMBER m_tolerance)

public:
    explicit PressFeedback(QQuickItem *parent = nullptr);

    bool pressed() const { return m_pressed; }

    /// Covers the parent while its own size stays zero, so that rows and columns leave no room for it.
    bool contains(const QPointF &point) const override;

signals:
    void pressedChanged();

protected:
    void mousePressEvent(QMouseEvent *event) override;
    void touchEvent(QTouchEvent *event) override;
    void timerEvent(QTimerEvent *event) override;
    void itemChange(ItemChange change, const ItemChangeData &value) override;
    bool eventFilter(QObject *window, QEvent *event) override;

private:
    void press(int pointer, QPointF position);
    void move(int pointer, QPointF position);
    void lift(int pointer);
    void releaseNow();
    void forgetPointer();
    void setPressed(bool pressed);

    qreal m_tolerance = 10;

    std::optional<int> m_pointer;
    QPointF m_downPosition;
    bool m_pressed = false;
    QBasicTimer m_releaseTimer;
    QPointer<QQuickWindow> m_watchedWindow;
};
