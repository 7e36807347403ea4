#pragma once

#include "components/pages/PageObject.h"

#include <QPointer>
#include <QQuickWindow>

/// Hears the keys of its window before the views do, and before any Shortcut. Dialogs and menus keep theirs, and so
/// does a field in which the user writes, as far as it needs them.
class KeyListener : public PageObject {
    Q_OBJECT
    QML_ANONYMOUS

    Q_PROPERTY(QQuickWindow *window READ window WRITE setWindow)
    Q_PROPERTY(bool enabled MEMBER m_isEnabled)

public:
    using PageObject::PageObject;

    QQuickWindow *window() const { return m_window; }
    void setWindow(QQuickWindow *window);

    bool eventFilter(QObject *window, QEvent *event) override;

protected:
    /// Whether it may have a key at all now.
    virtual bool mayHave(const QKeyEvent &key) const;
    virtual bool wants(const QKeyEvent &key) const = 0;
    /// Gets what it wants. A key that is held comes again and again.
    virtual void press(const QKeyEvent &key) = 0;
    /// Any other key was pressed, or keys go elsewhere from now on.
    virtual void miss() { }
    /// Answers whether the key was its own.
    virtual bool release(const QKeyEvent &) { return false; }

    /// The field in which the user writes.
    QQuickItem *field() const;

private:
    bool isInLayer() const;

    QPointer<QQuickWindow> m_window;
    bool m_isEnabled = true;
};
