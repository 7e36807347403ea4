#pragma once

#include "core/sharing/SharedObjects.h"

#include <QObject>
#include <QSizeF>

/// The size of the window's content, which decides between the two layouts.
class Metrics : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(Metrics)

    Q_PROPERTY(QSizeF size READ size WRITE setSize NOTIFY changed)
    Q_PROPERTY(qreal width READ width NOTIFY changed)
    Q_PROPERTY(qreal height READ height NOTIFY changed)
    Q_PROPERTY(bool isWideLayout READ isWideLayout NOTIFY changed)
    /// What a narrow window has below the page of a section. That ends behind the tab bar, so that nobody sees its last
    /// cards cut, while its ground goes on.
    Q_PROPERTY(qreal footHeight READ footHeight NOTIFY changed)
    /// The room that a section leaves below its last card.
    Q_PROPERTY(qreal footMargin READ footMargin NOTIFY changed)

public:
    /// How much of a wide window something takes: lines to read and to fill in, cards side by side, or a wall of them.
    enum Breadth { Narrow, Broad, Whole };
    Q_ENUM(Breadth)

    explicit Metrics(QObject *parent)
        : QObject(parent)
    {
    }

    QSizeF size() const { return m_size; }
    void setSize(QSizeF size);
    qreal width() const { return m_size.width(); }
    qreal height() const { return m_size.height(); }
    bool isWideLayout() const { return width() >= 960; }
    qreal footHeight() const { return isWideLayout() ? 0 : 48; }
    qreal footMargin() const { return isWideLayout() ? 24 : 40; }
    /// The room at both sides of it in a page that is so wide.
    Q_INVOKABLE qreal margin(qreal pageWidth, Breadth breadth = Narrow) const;
    /// The room behind it in a section, where all begins at the same edge beside the sidebar.
    Q_INVOKABLE qreal endMargin(qreal sectionWidth, Breadth breadth = Narrow) const;

signals:
    void changed();

private:
    QSizeF m_size;
};
