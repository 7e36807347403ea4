#pragma once

#include "components/pages/PageObject.h"
#include "gallery/atlas/MotifAsset.h"
#include "patterns/document/PatternDocument.h"

/// Lets the user take a pattern of the gallery. He pays once it is here and fits his beads, and then finds it in his
/// library, also when he has left the page while he paid.
class MotifChoice : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    /// The brand of the canvas that the pattern is for: whoever has opened the page gets it in these beads. Without
    /// one, the editor opens with it.
    Q_PROPERTY(QString canvasBrand MEMBER m_canvasBrand)
    /// Its subjects are the ids of the patterns.
    Q_PROPERTY(PageAction *taking MEMBER taking CONSTANT)

public:
    using PageObject::PageObject;

    PageAction *const taking = new PageAction(this);

    Q_INVOKABLE void take(const MotifAsset &asset);

signals:
    void picked(const PatternDocument &pattern);

private:
    struct Taken {
        PatternDocument pattern;
        bool isInLibrary = false;
    };

    /// Returns nothing when the user would rather not, or does not wait any more.
    [[nodiscard]] QCoro::Task<std::optional<Taken>> pay(MotifAsset asset);
    /// Returns nothing when the user would rather not.
    [[nodiscard]] QCoro::Task<std::optional<PatternDocument>> prepare(MotifAsset asset);
    void open(const Taken &taken);
    bool isPicking() const { return !m_canvasBrand.isEmpty(); }

    QString m_canvasBrand;
};
