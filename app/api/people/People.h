#pragma once

#include "api/changes/ServerRecords.h"
#include "api/changes/Switches.h"
#include "api/people/UserHomepage.h"
#include "core/record/ListPage.h"

/// Other users, and who follows or blocks whom. Their ids are their uuids.
class People : public ServerRecords {
    Q_OBJECT

public:
    People(HttpClient &client, Switches &switches, QObject *parent = nullptr);

    [[nodiscard]] QCoro::Task<ListPage<UserSummary>> fetchFollowers(QString uuid, int page, int pageSize);
    [[nodiscard]] QCoro::Task<ListPage<UserSummary>> fetchFollowings(QString uuid, int page, int pageSize);

    /// Those whom the user wants to see nothing of.
    [[nodiscard]] QCoro::Task<ListPage<UserSummary>> fetchBlocked(int page, int pageSize);

    [[nodiscard]] QCoro::Task<UserHomepage> fetchHomepage(qint64 publicId);
    /// The number in the address of his homepage, if he has one.
    [[nodiscard]] QCoro::Task<std::optional<qint64>> findPublicId(QString uuid);

    /// These take him as he is shown, and answer with the next state.
    [[nodiscard]] QCoro::Task<bool> toggleFollow(UserSummary person);
    [[nodiscard]] QCoro::Task<bool> toggleBlock(UserSummary person);
    /// Likes the homepage itself.
    [[nodiscard]] QCoro::Task<bool> toggleLike(qint64 publicId, UserHomepage shown);

private:
    /// Nothing for the reader himself.
    [[nodiscard]] QCoro::Task<std::optional<Switches::State>> askFor(QString uuid, Mark UserSummary::*mark);

    HttpClient &m_client;
    Switches &m_switches;
};
