#pragma once

#include "components/pages/PersonalObject.h"

#include <QImage>

/// A photo or another picture that the AI is to draw in beads.
class AiReference : public PersonalObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(QImage image READ image NOTIFY changed)
    Q_PROPERTY(bool isChosen READ isChosen NOTIFY changed)
    Q_PROPERTY(PageAction *picking MEMBER picking CONSTANT)

public:
    using PersonalObject::PersonalObject;

    PageAction *const picking = new PageAction(this);

    const QImage &image() const { return m_image; }
    bool isChosen() const { return !m_image.isNull(); }
    /// Lets the user choose one and cut it to the shape of a region.
    Q_INVOKABLE void pick(const QRect &region);
    Q_INVOKABLE void remove();

signals:
    void changed();

protected:
    void forgetUser() override { remove(); }

private:
    [[nodiscard]] QCoro::Task<QImage> choose(double shape);

    QImage m_image;
};
