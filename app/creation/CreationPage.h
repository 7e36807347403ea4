#pragma once

#include "components/navigation/StillHere.h"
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
    void beginHere();
    /// Whether the user is still there.
    bool isInFront() const { return m_isHere(); }
    /// Whether it is still open, maybe below other ones.
    bool isOpen() const { return m_isHere.isOpen(); }
    /// Whether the user has any. Tells him when he has none.
    bool hasBeads() const;
    /// The picture with them, or nothing.
    std::optional<ImageToPixelInput> withBeads(const QByteArray &picture) const;

private:
    StillHere m_isHere;
};
