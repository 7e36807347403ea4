/*
 * Keeps the spot where the user left each board as one JSON list in the preferences. Looking up a
 * place reads that list and picks the entry with the same board; remembering one reads it, takes
 * out the old entry, puts the new one in front and stores the whole list again.
 */
#include "PlacesOnBoards.h"

#include "core/settings/Preferences.h"

#include <QJsonDocument>

static const QString key = "bead_viewer_places_v1";
constexpr int most = 50;

/// The latest first.
static QList<PlaceOnBoard> readPlaces(const Preferences &preferences)
{
    QList<PlaceOnBoard> places;
    for (const QJsonValue place : QJsonDocument::fromJson(preferences.text(key).value_or("").toUtf8()).array())
        places += readRecord<PlaceOnBoard>(place.toObject());
    return places;
}

PlaceOnBoard placeOnBoard(const Preferences &preferences, const QString &board)
{
    const QList<PlaceOnBoard> places = readPlaces(preferences);
    const auto place = std::ranges::find(places, board, &PlaceOnBoard::board);
    return place == places.end() ? PlaceOnBoard{.board = board} : *place;
}

void rememberPlace(Preferences &preferences, const PlaceOnBoard &place)
{
    QList<PlaceOnBoard> places = readPlaces(preferences);
    places.removeIf([&](const PlaceOnBoard &other) { return other.board == place.board; });
    places.prepend(place);
    // Cut only after the new place is in front, so it is the oldest that drops out: a 51st board
    // pushes out the last of 50.
    const QJsonArray json =
        FieldForm<QList<PlaceOnBoard>>::write(places.first(std::min<qsizetype>(places.size(), most))).toArray();
    preferences.store(key, QString::fromUtf8(QJsonDocument(json).toJson(QJsonDocument::Compact)));
}
