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

    /// These take the present state, and answer with the next one.
    [[nodiscard]] QCoro::Task<bool> toggleFollow(QString uuid, bool isFollowed);
    [[nodiscard]] QCoro::Task<bool> toggleBlock(QString uuid, bool isBlocked);
    /// The like of a homepage as it is shown.
    [[nodiscard]] QCoro::Task<bool> toggleLike(qint64 publicId, UserHomepage homepage);

    /// Asks whether a mark such as "is_followed" is set.
    [[nodiscard]] QCoro::Task<bool> isMarked(QString uuid, QString mark);

private:
    HttpClient &m_client;
    Switches &m_switches;
};
