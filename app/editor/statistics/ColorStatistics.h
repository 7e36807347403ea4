#pragma once

#include "canvas/drawing/Drawing.h"
#include "components/pages/PageObject.h"

#include <QPointer>

struct ColorStatistic {
    Q_GADGET
    /// Its code, or else what it looks like.
    FIELD(QString, name)
    /// "#RRGGBB".
    FIELD(QString, color)
    FIELD(int, count)
};

/// How many beads of which colours a picture takes, as it is seen at first.
class ColorStatistics : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(Drawing *drawing MEMBER m_drawing REQUIRED)
    Q_PROPERTY(bool isCounting READ isCounting NOTIFY counted)
    /// The most used first, each a ColorStatistic.
    Q_PROPERTY(QVariantList colors READ colorsForQml NOTIFY counted)
    Q_PROPERTY(QSize canvas READ canvas NOTIFY counted)
    /// How much of the canvas is painted, such as "12.5%".
    Q_PROPERTY(QString coverage READ coverage NOTIFY counted)

public:
    using PageObject::PageObject;

    void componentComplete() override;

    /// One line for each colour, such as "A1 120 (FF0000)".
    Q_INVOKABLE void copy() const;

signals:
    void counted();

private:
    [[nodiscard]] QCoro::Task<> count();

    bool isCounting() const { return !m_colors; }
    QVariantList colorsForQml() const;
    QSize canvas() const { return m_canvas; }
    QString coverage() const;

    QPointer<Drawing> m_drawing;
    QSize m_canvas;
    std::optional<QList<ColorStatistic>> m_colors;
};
