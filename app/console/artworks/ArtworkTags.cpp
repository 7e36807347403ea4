/*
 * Changes the editorial tags of a work, either many at once with changeTags() or one at a time
 * from a dialog. Each tag is a request of its own. In the dialog, change() awaits the answer,
 * tells the shared Artworks about the new tags and hands them back, and only then does m_tags take
 * them over.
 */
#include "ArtworkTags.h"

#include "api/artworks/Artworks.h"
#include "api/client/HttpClient.h"

static constexpr Endpoint<1> adding{"/api/artwork/*/tags"};
static constexpr Endpoint<2> removing{"/api/artwork/*/tags/*"};

QCoro::Task<> changeTags(HttpClient &client, qint64 artworkId, QStringList present, QStringList wanted)
{
    // With a and b present and b and c wanted, this posts c and then deletes a. If a request
    // fails, those after it are not sent.
    for (const QString &tag : std::as_const(wanted)) {
        if (!present.contains(tag))
            co_await client.postApi(adding.of({artworkId}), {{"tag_name", tag}});
    }
    for (const QString &tag : std::as_const(present)) {
        if (!wanted.contains(tag))
            co_await client.deleteApi(removing.of({artworkId, tag}));
    }
}

/// Tells all who show the work, also when the dialog has closed meanwhile. Some answers don't say which tags it has
/// now.
static QCoro::Task<QStringList> change(QPointer<Artworks> artworks, qint64 id, QCoro::Task<QJsonObject> request,
                                       QStringList expected)
{
    const QJsonObject answer = co_await request;
    // The values may be wrapped in "data" or stand at the top level.
    const QJsonObject values = answer["data"].isObject() ? answer["data"].toObject() : answer;
    const auto tags = valueIn(values, "editorialTags", expected);
    if (artworks)
        artworks->tellDecision(id, {{"editorial_tags", QJsonArray::fromStringList(tags)}});
    co_return tags;
}

void ArtworkTags::add(const QString &text)
{
    const QString tag = text.trimmed();
    if (tag.isEmpty())
        return;
    if (tag == "." || tag == "..") // no address could name it to remove it
        return tell("adminArtworkTagInvalid");
    const qint64 id = m_artworkId.toLongLong();
    // The tags are copied when the action is started, and the list to fall back on is worked out
    // from that copy.
    changing->run(
        [=, this, tags = m_tags] {
            // A tag that is there already is not listed twice in what we expect.
            return change(&shared<Artworks>(), id, shared<HttpClient>().postApi(adding.of({id}), {{"tag_name", tag}}),
                          tags + (tags.contains(tag) ? QStringList() : QStringList(tag)));
        },
        [this](const QStringList &tags) {
            m_tags = tags;
            emit changed();
            emit added();
        });
}

void ArtworkTags::remove(const QString &tag)
{
    const qint64 id = m_artworkId.toLongLong();
    // Mutable, because the tag is taken out of the lambda's own copy. m_tags keeps it until the
    // server has answered, so a failed request leaves the shown tags as they were.
    changing->run(
        [=, this, tags = m_tags]() mutable {
            tags.removeAll(tag);
            return change(&shared<Artworks>(), id, shared<HttpClient>().deleteApi(removing.of({id, tag})), tags);
        },
        [this](const QStringList &tags) {
            m_tags = tags;
            emit changed();
        });
}
