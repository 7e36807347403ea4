#pragma once

#include "creation/CreationPage.h"
#include "creation/photo/ImageToPixelInput.h"

/// The ways to a pattern that begin with something else than an empty canvas.
class QuickStart : public CreationPage {
    Q_OBJECT
    QML_ELEMENT

public:
    using CreationPage::CreationPage;

    /// Opens a pattern that was saved as a file.
    Q_INVOKABLE void openProjectFile();
    Q_INVOKABLE void openProjectFile(const QUrl &address);
    /// Lets the user choose a photo or drawing; photoPicked tells of it.
    Q_INVOKABLE void pickPhoto();

signals:
    void photoPicked(const ImageToPixelInput &input);

private:
    PageAction *const m_picking = new PageAction(this);
};
