/*
 * Leads one tool at a time through press, drag and release, or cancel. A press either begins a
 * gesture or leaves a waiting touch, which becomes a gesture after the delay or when the finger is
 * lifted; the two never exist together. Only the pointer that started one can move or end it. A
 * tool's work may end its own gesture by way of takeBack(), so m_gesture has to be checked again
 * after every call that can reach press() or drag() of a tool.
 */
#include "CellInput.h"

#include "canvas/input/CellTool.h"

using namespace std::chrono_literals;

/// A finger that hardly moves means the cell that it touched first.
static bool isDrag(QPointF from, QPointF to)
{
    constexpr double shortest = 0.5;
    const QPointF way = to - from;
    // Compares squares, which needs no root. A way of (0.4, 0.4) gives 0.32 and is a drag, as it
    // reaches 0.25; (0.3, 0.3) gives 0.18 and is none.
    return QPointF::dotProduct(way, way) >= shortest * shortest;
}

static bool isSame(const CellPointer &first, const CellPointer &second)
{
    // A mouse and a finger may have the same number, so the id alone is not enough.
    return first.id == second.id && first.isTouch == second.isTouch;
}

CellInput::CellInput(QObject *parent)
    : QObject(parent)
{
    m_touchDelay.setSingleShot(true);
    m_touchDelay.setInterval(150ms);
    connect(&m_touchDelay, &QTimer::timeout, this, &CellInput::beginWaitingTouch);
}

bool CellInput::press(const CellPointer &pointer)
{
    if (pointer.isTouch)
        m_fingers += pointer.id;
    const bool isFurtherFinger = pointer.isTouch && m_fingers.size() > 1;
    // Either way the running work ends and nothing new begins. A further finger is left to the
    // view, while any other press is used up by ending the gesture.
    if (m_gesture || isFurtherFinger) {
        takeBack();
        return !isFurtherFinger;
    }
    forgetWaitingTouch(); // a mouse or a pen goes first
    CellTool *tool = toolFor(cellAt(pointer.position));
    if (!tool)
        return false;
    if (!pointer.isTouch || tool->touchStart() == CellTool::TouchStart::atOnce) {
        begin(*tool, pointer);
        return true;
    }
    m_waitingTouch = {tool, pointer, pointer.position};
    // With onRelease no timer runs, and the touch waits until the finger is lifted.
    if (tool->touchStart() == CellTool::TouchStart::afterDelay)
        m_touchDelay.start();
    showPointer(cellAt(pointer.position));
    return true;
}

void CellInput::move(const CellPointer &pointer)
{
    if (m_gesture && isSame(m_gesture->pointer, pointer)) {
        drag(pointer.position);
    } else if (m_waitingTouch && isSame(m_waitingTouch->start, pointer)) {
        m_waitingTouch->position = pointer.position;
        showPointer(cellAt(pointer.position));
    }
}

void CellInput::release(const CellPointer &pointer)
{
    if (pointer.isTouch)
        m_fingers.remove(pointer.id);
    if (m_gesture && isSame(m_gesture->pointer, pointer)) {
        drag(pointer.position); // a busy program hears nothing of the last moves
        if (m_gesture)
            finish(cellAt(pointer.position));
    } else if (m_waitingTouch && isSame(m_waitingTouch->start, pointer)) {
        m_waitingTouch->position = pointer.position;
        beginWaitingTouch();
        if (m_gesture)
            finish(m_gesture->cell);
    }
}

bool CellInput::pressByKey(const CellPointer &pointer)
{
    if (!isBetweenKeys()) {
        if (!press(pointer))
            return false;
        // The first key leaves the gesture open, and the next one skips this block and releases at
        // the cell where the pointer is by then. Tools that don't span cells get press and release
        // in one call.
        if (m_gesture && m_gesture->tool->spansCells())
            return m_gesture->isBetweenKeys = true;
    }
    release(pointer);
    return true;
}

void CellInput::cancelMouse()
{
    if (m_gesture && !m_gesture->pointer.isTouch)
        takeBack();
}

void CellInput::cancelFingers()
{
    m_fingers.clear();
    if (m_waitingTouch || (m_gesture && m_gesture->pointer.isTouch))
        takeBack();
}

bool CellInput::abandon()
{
    const bool isWorking = m_gesture || m_waitingTouch;
    takeBack();
    return isWorking;
}

void CellInput::begin(CellTool &tool, const CellPointer &pointer)
{
    if (!tool.mayBegin()) {
        showPointer({});
        return;
    }
    const QPoint cell = cellAt(pointer.position);
    m_gesture = {&tool, pointer, cell};
    tool.press(cell);
    if (m_gesture) // the tool may have ended it, with another layer for example
        showPointer(cell);
}

void CellInput::drag(QPointF position)
{
    const QPoint cell = cellAt(position);
    // Movement within a cell is not passed on to the tool.
    if (std::exchange(m_gesture->cell, cell) == cell)
        return;
    m_gesture->tool->drag(cell);
    if (m_gesture)
        showPointer(cell);
}

void CellInput::finish(QPoint cell)
{
    // The gesture is emptied before the tool hears of it. If its release changes the layers,
    // takeBack() is called from there and must find nothing to cancel.
    std::exchange(m_gesture, std::nullopt)->tool->release(cell);
    showPointer({});
}

void CellInput::takeBack()
{
    if (!m_gesture && !m_waitingTouch)
        return;
    forgetWaitingTouch();
    // Emptied first here too, so that a takeBack() caused by cancel() returns at once.
    if (const auto gesture = std::exchange(m_gesture, std::nullopt))
        gesture->tool->cancel();
    showPointer({});
}

void CellInput::forgetWaitingTouch()
{
    m_touchDelay.stop();
    m_waitingTouch.reset();
}

void CellInput::beginWaitingTouch()
{
    // Needs a waiting touch. The timer can rely on that, since forgetWaitingTouch() stops it
    // whenever it drops the touch. The copy is needed because the next line empties the original.
    WaitingTouch touch = *m_waitingTouch;
    forgetWaitingTouch();
    if (touch.tool != toolFor(cellAt(touch.start.position))) { // the user took another one
        showPointer({});
        return;
    }
    // Such a tool starts where the finger ended, so no drag follows below.
    if (touch.tool->touchStart() == CellTool::TouchStart::onRelease)
        touch.start.position = touch.position;
    begin(*touch.tool, touch.start);
    // Catches up in one drag on what the finger moved while it waited.
    if (m_gesture && isDrag(touch.start.position, touch.position))
        drag(touch.position);
}
