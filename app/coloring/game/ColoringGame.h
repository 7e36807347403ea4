#pragma once

#include "coloring/game/PlayClock.h"
#include "coloring/game/SavedGame.h"
#include "components/pages/PageObject.h"

#include <QColor>
#include <QDeadlineTimer>

/// A work that somebody colours by numbers. It goes on where he left it, and whatever he fills is soon saved.
class ColoringGame : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(State state MEMBER m_state NOTIFY changed)
    /// The key of the text that tells why there is no game.
    Q_PROPERTY(QString failure MEMBER m_failure NOTIFY changed)
    /// As it is in the library.
    Q_PROPERTY(ColoringRecord record MEMBER m_record NOTIFY changed)
    /// That of each number, from 1 on.
    Q_PROPERTY(QVariantList colors READ colors NOTIFY changed)
    /// How many cells want each colour, and how many have it.
    Q_PROPERTY(QList<int> totals MEMBER m_totals NOTIFY changed)
    Q_PROPERTY(QList<int> fills MEMBER m_fills NOTIFY progressed)
    /// Of the picture, from 0 to 1.
    Q_PROPERTY(double progress READ progress NOTIFY progressed)
    /// The place of the colour in hand; -1 for none.
    Q_PROPERTY(int selectedPlace READ selectedPlace WRITE setSelectedPlace NOTIFY selectedChanged)
    /// Whether the player has the game before him and is still there. His time counts only then.
    Q_PROPERTY(bool isSeen MEMBER m_isSeen NOTIFY seenChanged)

public:
    enum State { Loading, Ready, Failed };
    Q_ENUM(State)

    ColoringGame();
    ~ColoringGame() override;

    /// The game of a work. A finished picture opens only to be coloured again, and stays until that is finished too.
    Q_INVOKABLE void open(qint64 artworkId, bool again);

    const ColoringPuzzle &puzzle() const { return m_puzzle; }
    /// Whether the server waits for the time of whoever is signed in.
    Q_INVOKABLE bool hasChallenge() const;
    QVariantList colors() const;
    double progress() const { return m_total > 0 ? double(m_filledCount) / m_total : 0; }
    int selectedPlace() const { return m_selectedPlace; }
    void setSelectedPlace(int place);

    /// The number of the colour that a cell wants; 0 for none.
    Q_INVOKABLE int numberAt(QPoint cell) const { return m_puzzle.wantedAt(cell) + 1; }
    Q_INVOKABLE bool isFilled(QPoint cell) const { return m_puzzle.isFilled(cell); }

    /// Tells the server of the result, if it waits for one, or lets the player keep it to himself.
    Q_INVOKABLE void endChallenge(bool isTold);

    /// Whether the cell is empty and wants the colour in hand.
    bool takesColor(QPoint cell) const;
    /// Whether the cell wants another colour, or none at all.
    bool isWrong(QPoint cell) const;
    /// Fills those that take the colour in hand.
    void fill(const QList<QPoint> &cells);

signals:
    void changed();
    void progressed();
    void selectedChanged();
    void seenChanged();
    /// These cells have their colour now.
    void filled(const QList<QPoint> &cells);
    /// The last bead has fallen, and everything is saved.
    void finished();
    /// The picture was finished before.
    void wasFinished();

private:
    [[nodiscard]] QCoro::Task<> load(qint64 artworkId, bool again);
    [[nodiscard]] QCoro::Task<SavedGame> findGame(qint64 artworkId, bool again);
    void setState(State state, const QString &failure = {});
    void show(const SavedGame &game);
    void count();
    bool isComplete() const { return m_total > 0 && m_filledCount == m_total; }
    void setFilled(const QList<QPoint> &cells);

    /// What happened since the last one.
    GameStep takeStep();
    void saveSoon();
    [[nodiscard]] QCoro::Task<> save();
    void takeOver(const SavedGame &saved, const GameStep &step);

    void runClock() { m_clock.setRunning(m_isPlaying && m_isSeen && !isComplete()); }
    /// Each player has a challenge of his own. Without one he plays as well.
    [[nodiscard]] QCoro::Task<> beginChallenge();

    PageAction *const m_reporting = new PageAction(this);

    State m_state = Loading;
    QString m_failure;
    ColoringRecord m_record;
    ColoringPuzzle m_puzzle;
    /// When the finished picture was begun that makes room for this game.
    std::optional<QDateTime> m_replaced;
    QList<int> m_totals;
    QList<int> m_fills;
    int m_total = 0;
    int m_filledCount = 0;
    int m_selectedPlace = -1;

    /// Whether a bead has fallen in this visit.
    bool m_isPlaying = false;
    bool m_isSeen = false;
    PlayClock m_clock;

    bool m_hasNewBeads = false;
    bool m_isSaving = false;
    bool m_hasToldFailure = false;
    bool m_hasToldEnd = false;
    QTimer m_savingPause;
    std::chrono::milliseconds m_pause{500};
    QDeadlineTimer m_nextChallenge{0};
};
