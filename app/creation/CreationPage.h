#pragma once

#include "components/pages/PageObject.h"
#include "creation/photo/ImageToPixelInput.h"
#include "patterns/document/PatternDocument.h"

/// What a page makes for itself that begins new patterns. They open in the editor, in its place.
class CreationPage : public PageObject {
    Q_OBJECT
    QML_ANONYMOUS

public:
    using PageObject::PageObject;

    void classBegin() override;

    /// Opens what has just been made. Nothing happens once the user has left the page.
    Q_INVOKABLE void openNew(const PatternDocument &document);

protected:
    /// The page that the user sees now is the one that he begins from.
    Q_INVOKABLE void beginHere();
    /// Whether the user is still there. A page that he left lives on until it is out of sight.
    bool isInFront() const;
    /// Whether it is still open, maybe below other ones.
    bool isOpen() const;
    /// The picture with the beads that the user has. Tells him when there are none.
    std::optional<ImageToPixelInput> withBeads(const QByteArray &picture) const;

private:
    int m_page = 0;
};
