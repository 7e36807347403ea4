#pragma once

#include <QObject>
#include <QPointF>
#include <QSet>
#include <QTimer>
#include <cmath>
#include <optional>

class CellTool;

/// The cell in which a position lies, given in cells with fractions.
inline QPoint cellAt(QPointF position) { return {int(std::floor(position.x())), int(std::floor(position.y()))}; }

/// A mouse, a pen or a finger over the cells. Its position is in cells, with fractions.
struct CellPointer {
    int id = 0;
    bool isTouch = false;
    QPointF position;
};

/// Lets one pointer at a time work with a tool. A finger waits for a moment, as a second one may follow to zoom; that
/// one also takes back what the first has begun.
class CellInput : public QObject {
public:
    explicit CellInput(QObject *parent = nullptr);

    /// Returns whether the pointer belongs to a tool. If not, it may move the view.
    bool press(const CellPointer &pointer);
    void move(const CellPointer &pointer);
    void release(const CellPointer &pointer);
    /// Presses and releases, as press() does. But what spans cells lasts until the next such press, because nobody can
    /// hold one key down while others move.
    bool pressByKey(const CellPointer &pointer);
    /// The system took the mouse or all fingers away, and won't tell when they are lifted.
    void cancelMouse();
    void cancelFingers();
    /// The user does not want what he is doing. Answers whether he was doing anything.
    bool abandon();
    /// The mouse moves with no button down, or leaves.
    virtual void hover(QPointF) { }
    virtual void leave() { }

protected:
    /// The one that works when the user presses there; nothing for none.
    virtual CellTool *toolFor(QPoint cell) = 0;
    /// The pointer of a tool has come to a cell, and the tool has done its work there. Nothing when it ends.
    virtual void showPointer(std::optional<QPoint>) { }

    void takeBack();
    /// Nothing while none works.
    CellTool *toolAtWork() const { return m_gesture ? m_gesture->tool : nullptr; }
    /// Whether it waits for the key that ends its work.
    bool isBetweenKeys() const { return m_gesture && m_gesture->isBetweenKeys; }

private:
    /// A pointer that works with a tool. Only this pointer moves and ends it.
    struct Gesture {
        CellTool *tool;
        CellPointer pointer;
        QPoint cell;
        bool isBetweenKeys = false;
    };
    /// A finger that does not work yet.
    struct WaitingTouch {
        CellTool *tool;
        CellPointer start;
        QPointF position;
    };

    void begin(CellTool &tool, const CellPointer &pointer);
    void drag(QPointF position);
    void finish(QPoint cell);
    void forgetWaitingTouch();
    /// It stayed alone long enough, or was lifted.
    void beginWaitingTouch();

    std::optional<Gesture> m_gesture;
    std::optional<WaitingTouch> m_waitingTouch;
    QTimer m_touchDelay;
    QSet<int> m_fingers;
};
