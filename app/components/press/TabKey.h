#pragma once

#include <QObject>

class QQuickWindow;

/// Lets the Tab key go on from where the keyboard was, though the button there has turned itself off or gone, and enter
/// a group at what is chosen in it.
class TabKey : public QObject {
public:
    /// Belongs to the window that it serves.
    explicit TabKey(QQuickWindow &window);

    /// Whether it is this key by which an item gets the keyboard now.
    static bool isLeading() { return s_isLeading; }

    bool eventFilter(QObject *receiver, QEvent *event) override;

private:
    const QQuickWindow &m_window;
    static inline bool s_isLeading = false;
};
