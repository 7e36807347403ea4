#pragma once

#include "components/pages/PageObject.h"

#include <QImage>

/// Tells the moderators of something that the AI has made.
class AiContentReport : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(PageAction *opening MEMBER opening CONSTANT)

public:
    using PageObject::PageObject;

    PageAction *const opening = new PageAction(this);
    /// Opens the report with a picture to show what it is about.
    Q_INVOKABLE void open(const QImage &picture);
    /// The same with a picture that the server has, or without any.
    Q_INVOKABLE void openAt(const QString &address = {});
};
