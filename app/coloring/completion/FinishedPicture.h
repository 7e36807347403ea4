#pragma once

#include "coloring/completion/ColoringReplay.h"
#include "coloring/game/ColoringResults.h"
#include "components/pages/PageObject.h"
#include "core/sharing/LoadedValue.h"

struct Artwork;
struct SaveResult;

/// A work that the user has coloured to its end.
class FinishedPicture : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(qint64 artworkId MEMBER m_artworkId REQUIRED)
    /// A ColoringRecord; undefined until it is there.
    Q_PROPERTY(QVariant record READ record NOTIFY changed)
    /// Has no cells when only the preview of the work is known.
    Q_PROPERTY(ColoringReplay *replay READ replay CONSTANT)
    /// Each a ColoringResult that the server does not know, and of which the player may tell it.
    Q_PROPERTY(LoadedValue *results READ results CONSTANT)
    Q_PROPERTY(PageAction *loading MEMBER loading CONSTANT)
    Q_PROPERTY(PageAction *saving MEMBER saving CONSTANT)

public:
    using PageObject::PageObject;

    void classBegin() override;
    void componentComplete() override;

    QVariant record() const { return m_record ? QVariant::fromValue(*m_record) : QVariant(); }
    ColoringReplay *replay() { return &m_replay; }
    LoadedValue *results() { return &m_results; }

    PageAction *const loading = new PageAction(this, PageAction::ByPage);
    PageAction *const saving = new PageAction(this);

    Q_INVOKABLE void load();
    /// As a file, where the user wants it.
    Q_INVOKABLE void save();
    /// Tells the server of a result, or lets the player keep it to himself.
    Q_INVOKABLE void endChallenge(const ColoringResult &result, bool isTold);

signals:
    void changed();
    /// There is no such picture yet, but perhaps a game.
    void isUnfinished();

private:
    [[nodiscard]] QCoro::Task<> find();
    [[nodiscard]] QCoro::Task<SaveResult> saveFile();
    [[nodiscard]] QCoro::Task<std::optional<ColoringPuzzle>> findBoard(Artwork artwork) const;

    PageAction *const m_reporting = new PageAction(this);
    qint64 m_artworkId = 0;
    std::optional<ColoringRecord> m_record;
    ColoringReplay m_replay;
    LoadedValue m_results{[this] { return shared<ColoringResults>().findWaiting(m_artworkId); }};
};
