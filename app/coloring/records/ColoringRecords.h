#pragma once

#include "coloring/records/ColoringRecord.h"
#include "core/sharing/SharedObjects.h"
#include "store/database/StoredSubject.h"

class Artworks;

/// The works that the user colours: co_await records.read(coloringRecords).
///
/// Each has one game. When a finished picture is coloured once more, it stays aside until the new one is finished.
class ColoringRecords : public StoredSubject {
    Q_OBJECT
    QML_ANONYMOUS

public:
    explicit ColoringRecords(Database &database, QObject *parent = nullptr)
        : StoredSubject(database, {"coloring_progress", "coloring_finished", "coloring_results"}, parent)
    {
    }

    /// Takes over the titles and covers that the works have now, whenever they are told.
    void followWorks(const Artworks &artworks);
};

/// All games and the pictures that stay aside, the last played first.
QList<ColoringRecord> coloringRecords(Connection &connection);
/// The game of a work, which may be finished.
std::optional<StoredColoring> storedColoring(Connection &connection, qint64 artworkId);
/// The finished picture of a work: that of its game, else the one that stays aside.
std::optional<StoredColoring> finishedColoring(Connection &connection, qint64 artworkId);

/// Remembers a work to be coloured later. Answers false when there is a game of it already.
bool addColoring(Connection &connection, const ColoringRecord &record);
/// Deletes what one of the records above stands for. The picture that a new game was to replace comes back.
void deleteColoring(Connection &connection, const ColoringRecord &record);
/// A new game of the work begins: its finished picture makes room.
void setFinishedColoringAside(Connection &connection, qint64 artworkId);
