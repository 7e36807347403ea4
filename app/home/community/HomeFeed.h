#pragma once

#include "api/tags/Tags.h"
#include "community/artworks/ArtworkList.h"
#include "components/pages/PersonalObject.h"
#include "core/sharing/LoadedValue.h"
#include "home/community/ArtworkFeed.h"

/// What the user looks through on the home page: the works of all, as far as he wants to see them, or of those whom he
/// follows. All views of the home page share the one object Feed.
class HomeFeed : public PersonalObject {
    Q_OBJECT
    QML_ELEMENT

    /// Narrows the works of all.
    Q_PROPERTY(FeedSearch search READ search NOTIFY searchChanged)
    Q_PROPERTY(bool following READ isFollowing NOTIFY sectionChanged)
    /// Those of the section that is shown.
    Q_PROPERTY(PagedList *works READ works NOTIFY sectionChanged)
    /// The tags to choose from.
    Q_PROPERTY(LoadedValue *tags READ tags CONSTANT)

public:
    explicit HomeFeed(QObject *parent = nullptr);

    const FeedSearch &search() const { return m_search; }
    bool isFollowing() const { return m_isFollowing; }
    PagedList *works() { return m_isFollowing ? &m_followed : &m_public; }
    LoadedValue *tags() { return &m_tags; }

    /// Changes what is given: `Feed.lookFor({width: 48, sort: "hot"})`.
    Q_INVOKABLE void lookFor(const QJsonObject &wanted);
    /// Shows the works of all that have the tag, or any.
    Q_INVOKABLE void showAll(const QString &tag = {});
    /// Whoever has no account is led to one first.
    Q_INVOKABLE void showFollowed();

    /// For whoever signs in while he sees these rows: he may have liked some of the works.
    Q_INVOKABLE void showMarks(int first, int last);

    /// When a work was published: how long ago, or the time of day where there is room for it.
    Q_INVOKABLE QString dateOf(const ArtworkSummary &work, bool withTime) const;

    void classBegin() override;

signals:
    void searchChanged();
    void sectionChanged();

protected:
    void forgetUser() override { lookFor(writeRecord(FeedSearch())); }

private:
    void choosePageSize();
    void show(bool isFollowing);
    [[nodiscard]] QCoro::Task<> showFollowedToUser();
    [[nodiscard]] QCoro::Task<> fetchMarks(int first, int last);

    FeedSearch m_search;
    bool m_isFollowing = false;
    LoadedValue m_tags{[this] { return shared<Tags>().fetchHomeTags(); }};
    ArtworkList m_public{[this](int page, int size) { return shared<ArtworkFeed>().fetchPosts(page, size, m_search); },
                         this};
    ArtworkList m_followed{[this](int page, int size) { return shared<ArtworkFeed>().fetchFollowed(page, size); },
                           this};
};
