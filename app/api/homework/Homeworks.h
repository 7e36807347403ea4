#pragma once

#include "api/changes/ServerRecords.h"
#include "api/changes/Switches.h"
#include "api/homework/HomeworkSubmission.h"
#include "core/record/ListPage.h"

class Artworks;

/// What people have made after published works. Each user has at most one homework for each work.
class Homeworks : public ServerRecords {
    Q_OBJECT

public:
    Homeworks(HttpClient &client, Switches &switches, Artworks &artworks, QObject *parent = nullptr);

    /// The featured ones first.
    [[nodiscard]] QCoro::Task<ListPage<HomeworkSubmission>> fetchOfArtwork(qint64 artworkId, int page, int pageSize);
    [[nodiscard]] QCoro::Task<ListPage<HomeworkSubmission>> fetchOfUser(QString uuid, int page, int pageSize);
    /// That of whoever is signed in.
    [[nodiscard]] QCoro::Task<std::optional<HomeworkSubmission>> fetchOwn(qint64 artworkId);

    /// Takes the place of the one that the user has for the work, if any. An id of 0 says that he has none.
    [[nodiscard]] QCoro::Task<HomeworkSubmission> submit(HomeworkSubmission homework);
    [[nodiscard]] QCoro::Task<> remove(HomeworkSubmission homework);
    /// For the owner of the work.
    [[nodiscard]] QCoro::Task<> setFeatured(qint64 id, bool isFeatured);
    /// Takes the homework as it is shown, and answers with the next state.
    [[nodiscard]] QCoro::Task<bool> toggleLike(HomeworkSubmission homework);

private:
    [[nodiscard]] QCoro::Task<std::optional<Switches::State>> askFor(HomeworkSubmission homework);
    /// The work counts what was made of it.
    void countAnew(qint64 artworkId);

    HttpClient &m_client;
    Switches &m_switches;
    Artworks &m_artworks;
};
