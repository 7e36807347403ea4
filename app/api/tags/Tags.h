#pragma once

#include "core/record/Record.h"

#include <QCoro/QCoroTask>

class HttpClient;

/// A word under which works are found.
struct ArtworkTag {
    Q_GADGET
    FIELD(qint64, id)
    FIELD(QString, tagName)
    FIELD(QString, displayName)
    FIELD(qint64, useCount)

    bool operator==(const ArtworkTag &) const = default;

    void finishReading(const QJsonObject &)
    {
        displayName = displayName.trimmed().isEmpty() ? tagName : displayName.trimmed();
    }
};

/// The words that the server knows.
class Tags {
public:
    explicit Tags(HttpClient &client)
        : m_client(client)
    {
    }

    /// Those with the keyword in them; the most used ones first when sorted by "use_count".
    [[nodiscard]] QCoro::Task<QList<ArtworkTag>> search(int limit, QString keyword = {}, QString sortBy = "name");
    /// Those that the home page offers: what the server has chosen, else the scenes that most works show.
    [[nodiscard]] QCoro::Task<QList<ArtworkTag>> fetchHomeTags();

private:
    [[nodiscard]] QCoro::Task<QList<ArtworkTag>> fetchScenes();

    HttpClient &m_client;
};
