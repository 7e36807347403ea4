#pragma once

#include "components/pages/PageObject.h"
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
    /// Whether the user is still there. A page that he left lives on until it is out of sight.
    bool isInFront() const;
    void openInEditor(const PatternDocument &document);

private:
    int m_page = 0;
};
