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
    /// The AI works only for those who are signed in. Once that is so, mayDescribe tells that the user can say what it
    /// shall draw, and mayRedraw that it can redraw his photos.
    Q_INVOKABLE void describe();
    Q_INVOKABLE void redraw();

signals:
    void photoPicked(const ImageToPixelInput &input);
    void mayDescribe();
    void mayRedraw();

private:
    void askForAccount(const QString &reasonKey, const QString &titleKey, const std::function<void()> &next);

    PageAction *const m_picking = new PageAction(this);
    PageAction *const m_signingIn = new PageAction(this);
};
