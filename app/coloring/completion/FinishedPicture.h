#pragma once

#include "coloring/completion/ColoringReplay.h"
#include "coloring/records/ColoringRecord.h"
#include "components/pages/PageObject.h"

struct Artwork;

/// A work that the user has coloured to its end.
class FinishedPicture : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(qint64 artworkId MEMBER m_artworkId REQUIRED)
    /// A ColoringRecord; undefined until it is there.
    Q_PROPERTY(QVariant record READ record NOTIFY changed)
    /// Has no cells when only the preview of the work is known.
    Q_PROPERTY(ColoringReplay *replay READ replay CONSTANT)
    Q_PROPERTY(PageAction *loading MEMBER loading CONSTANT)
    Q_PROPERTY(PageAction *saving MEMBER saving CONSTANT)

public:
    using PageObject::PageObject;

    void componentComplete() override;

    QVariant record() const { return m_record ? QVariant::fromValue(*m_record) : QVariant(); }
    ColoringReplay *replay() { return &m_replay; }

    PageAction *const loading = new PageAction(this, PageAction::ByPage);
    PageAction *const saving = new PageAction(this);

    Q_INVOKABLE void load();
    /// As a file, where the user wants it.
    Q_INVOKABLE void save();
    /// The answer to resultWaits: whether the server shall know the time.
    Q_INVOKABLE void endChallenge(bool isTold);

signals:
    void changed();
    /// There is no such picture yet, but perhaps a game.
    void isUnfinished();
    /// The player has not said yet whether his time shall be told.
    void resultWaits(qint64 seconds);

private:
    [[nodiscard]] QCoro::Task<> find();
    [[nodiscard]] QCoro::Task<std::optional<ColoringPuzzle>> findBoard(Artwork artwork) const;
    [[nodiscard]] QCoro::Task<> findResult();

    PageAction *const m_reporting = new PageAction(this);
    qint64 m_artworkId = 0;
    std::optional<ColoringRecord> m_record;
    std::optional<ColoringRecord> m_waitingResult;
    ColoringReplay m_replay;
};
