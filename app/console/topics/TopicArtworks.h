#pragma once

#include "api/topics/TopicArtwork.h"
#include "console/decisions/ReviewQueueOf.h"
#include "console/list/KeptPages.h"

/// A work in a topic, for whoever sorts them.
struct SortedArtwork : TopicArtwork {
    Q_GADGET
    /// The one that it lies in.
    FIELD(qint64, topicId)

    bool operator==(const SortedArtwork &) const = default;
    /// What counts for a decision about it.
    auto judged() const { return std::tie(title, coverUrl, imageUrl); }
};

/// The works in a topic. Moderators move them to another one, or take them out.
class TopicArtworks : public ReviewQueueOf<SortedArtwork> {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(qint64 topicId MEMBER m_topicId)
    /// How many there are, and how many of them match what is searched for.
    Q_PROPERTY(int total MEMBER m_total NOTIFY counted)
    Q_PROPERTY(int matching MEMBER m_matching NOTIFY counted)

public:
    explicit TopicArtworks(QObject *parent = nullptr);

signals:
    void counted();

protected:
    const QList<Decision> &decisions() const override;
    QStringList offered(const SortedArtwork &) const override { return {"move", "remove"}; }
    bool keepsDecided() const override { return false; }

    QCoro::Task<ListPage<SortedArtwork>> fetch(int page, int pageSize) override;
    QCoro::Task<std::optional<SortedArtwork>> fetchNow(SortedArtwork artwork) override;
    QCoro::Task<> send(SortedArtwork artwork, Decision decision, QVariant answer) override;
    void takeOut(const QVariant &artwork) override;

private:
    void setCounts(int total, int matching);

    qint64 m_topicId = 0;
    KeptPages<SortedArtwork> m_kept;
    int m_total = 0;
    int m_matching = 0;
};
