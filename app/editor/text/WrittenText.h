#pragma once

#include "components/fonts/PixelFont.h"
#include "components/pages/PageObject.h"

#include <QImage>

class Drawing;

/// A text in the present TextStyle, as the cells that it takes on the canvas.
class WrittenText : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(QString text MEMBER m_text NOTIFY textChanged)
    /// One pixel for each cell.
    Q_PROPERTY(QImage picture MEMBER m_picture NOTIFY drawn)
    Q_PROPERTY(bool hasCells READ hasCells NOTIFY drawn)
    Q_PROPERTY(PageAction *loading MEMBER loading CONSTANT)

public:
    using PageObject::PageObject;

    void componentComplete() override;

    bool hasCells() const { return !m_picture.isNull(); }
    /// Writes in another font as soon as it is there, or in that of the system. If it cannot be had, the user hears it,
    /// and all stays as it is.
    Q_INVOKABLE void takeFont(const PixelFont &font = {});
    /// Writes in a font if the user has not taken any, and goes on without it where it cannot be had.
    Q_INVOKABLE void beginWith(const PixelFont &font);
    /// Lets the text float over the drawing.
    Q_INVOKABLE void place(Drawing *drawing, QPoint cell) const;

    PageAction *const loading = new PageAction(this);

signals:
    void textChanged();
    void drawn();

private:
    void draw();
    void load(const PixelFont &font, const std::function<void()> &fail);

    QString m_text;
    QImage m_picture;
    /// Its id, once one is wanted.
    std::optional<int> m_wantedFont;
};
