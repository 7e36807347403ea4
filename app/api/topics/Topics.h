#pragma once

#include "api/changes/ServerRecords.h"
#include "api/changes/Switches.h"
#include "api/topics/Topic.h"
#include "api/topics/TopicDraft.h"
#include "core/record/ListPage.h"
#include "core/sharing/SharedObjects.h"

class AuthNotifier;
class HttpClient;

/// The topics that the community has.
class Topics : public ServerRecords {
    Q_OBJECT

public:
    Topics(HttpClient &client, Switches &switches, const AuthNotifier &auth, QObject *parent = nullptr);

    [[nodiscard]] QCoro::Task<ListPage<Topic>> fetchRecommended(QString keyword, int page, int pageSize);
    /// Those that whoever is signed in follows.
    [[nodiscard]] QCoro::Task<ListPage<Topic>> fetchFollowed(QString keyword, int page, int pageSize);
    /// All hear of its marks and counts, too.
    [[nodiscard]] QCoro::Task<Topic> fetchTopic(qint64 id);
    [[nodiscard]] QCoro::Task<ListPage<TopicArtwork>> fetchArtworks(qint64 id, int page, int pageSize);

    /// Proposes a topic with these texts and example pictures, and answers with what has become of it. It has no id
    /// when it had arrived before, but the answer was lost. Nobody can correct one that has: who tries so in the same
    /// form is told, and makes a second one if he sends it again.
    [[nodiscard]] QCoro::Task<Topic> create(Topic topic, const QObject *form = nullptr);
    [[nodiscard]] QCoro::Task<TopicDraft> draftWithAi(TopicIdea idea);

    /// These take the topic as it is shown, and answer with the next state.
    [[nodiscard]] QCoro::Task<bool> toggleLike(Topic topic);
    [[nodiscard]] QCoro::Task<bool> toggleFollow(Topic topic);
    /// Somebody has commented here. The server knows how many others have meanwhile, and is asked.
    void tellCommentCount(qint64 id, qint64 count);

private:
    /// What was proposed in a form, and under which slug.
    struct Proposal {
        QJsonObject fields;
        QString slug;
        QPointer<const QObject> form;
        QVariant writer;
    };
    [[nodiscard]] QCoro::Task<QJsonObject> propose(Proposal proposal);
    /// Whether everybody sees a topic of another user under this slug.
    [[nodiscard]] QCoro::Task<bool> isTaken(QString slug);
    struct Reaction;
    [[nodiscard]] QCoro::Task<bool> toggle(const Reaction &reaction, Topic topic);

    HttpClient &m_client;
    Switches &m_switches;
    const AuthNotifier &m_auth;
    /// What may have arrived.
    std::optional<Proposal> m_unanswered;
};

/// What names a topic in the address of its page on the web.
QString topicSlug(const QString &title);
