/*
 * Fills a form from a library document and from the artwork that it may have already, and hands
 * the result to Publisher. load() gathers everything first and returns a function that puts it
 * into the members in one go. send() runs the check, the question about replacing, the upload of
 * the photos and the publication, in this order, and a refusal at one step ends it. The steps wait
 * for the server or the user, so the code looks again afterwards whether the form is still there.
 */
#include "PublishForm.h"

#include "account/signin/AskForWriter.h"
#include "api/albums/Albums.h"
#include "api/artworks/Artworks.h"
#include "api/client/ApiException.h"
#include "beads/adaptation/BrandAdaptation.h"
#include "components/layers/Layers.h"
#include "components/navigation/StillHere.h"
#include "components/texts/LanguageController.h"
#include "core/tasks/InBackground.h"
#include "core/text/ShortText.h"
#include "patterns/document/UsedColors.h"
#include "patterns/projectfile/ProjectFile.h"
#include "patterns/publishing/PublishedLayers.h"
#include "patterns/rendering/FramePicture.h"
#include "publishing/albums/AlbumChoice.h"
#include "publishing/form/PublishValidator.h"
#include "publishing/sending/Publisher.h"
#include "store/documents/DocumentLibrary.h"

static constexpr int longestTitle = 50;

PublishForm::PublishForm(QObject *parent)
    : ArtworkForm({choiceValue("userTags", QStringList()), textValue("sourceUrl"), textValue("sourceLabel"),
                   choiceValue("isOriginal", true), choiceValue("mergesLayers", false),
                   choiceValue("removesOffsets", false), choiceValue("album")},
                  parent)
{
    connect(this, &PublishForm::changed, this, [this] {
        if (value("mergesLayers").toBool())
            set("removesOffsets", false); // merged layers have none
    });
}

void PublishForm::classBegin()
{
    ArtworkForm::classBegin();
    connect(&shared<Artworks>(), &Artworks::removed, this, [this](const QVariant &id) {
        // An empty optional equals no number, so a form for a new artwork ignores this.
        if (m_artworkId != id.toLongLong())
            return;
        m_artworkId.reset(); // what the user has written serves for a new one
        emit opened();
    });
    // The choice of an album leads to where he can delete it.
    connect(&shared<Albums>(), &Albums::removed, this, [this](const QVariant &id) {
        // Without the reset, send() would still name the deleted album as the one that the artwork
        // has to leave.
        if (m_formerAlbumId == id.toLongLong()) {
            m_formerAlbumId.reset();
            begin({{"album", QVariant()}});
        }
        // The user may have picked another album than the former one, so the choice is checked on
        // its own.
        if (value("album").value<AlbumSummary>().id == id)
            set("album", QVariant());
    });
}

QString PublishForm::loss() const
{
    const QString loss = ArtworkForm::loss();
    return loss == "formLeaveOnItsWay" ? "publishLeaveOnItsWay" : loss;
}

QCoro::Task<> PublishForm::askForAlbum()
{
    const QPointer self(this);
    const QVariant album = value("album");
    const QVariant current = album.isValid() ? QVariant(album.value<AlbumSummary>().id) : QVariant();
    const QVariant answer = co_await shared<AlbumChoice>().pick(current);
    // An invalid answer leaves the choice as it was. A valid one without an album in it takes the
    // choice away.
    if (self && answer.isValid())
        set("album", answer.toMap()["album"]);
}

QCoro::Task<bool> PublishForm::askForAccount() { return askForWriter(*this, "publishNeedsAccount"); }

/// Why a document that can be opened cannot be published.
static QString refusalOf(const PatternDocument &document)
{
    // Asked only after canPublish() has said no, so what is neither a forbidden repost nor a draft
    // is taken to be in review.
    if (document.sourceType == DocumentSourceType::library && !document.allowRepost)
        return "publishRepostForbiddenToast";
    return document.designStage == DesignStage::draft ? "publishIsDraft" : "publishIsInReview";
}

QCoro::Task<LoadedForm::Beginning> PublishForm::load()
{
    const QPointer self(this);
    auto &publisher = shared<Publisher>();
    auto &library = shared<DocumentLibrary>();
    // A copy, as the property can be set anew while this waits, and all steps have to speak of the
    // same document.
    const QString docId = m_docId;
    if (!co_await askForAccount() || !self)
        co_return {};
    // Has to come before the document is read: settling can write the artwork's id and state into
    // the library, and what follows decides by them.
    const bool isGone = co_await publisher.settle(docId);
    if (!self)
        co_return {};
    if (isGone)
        tell("publishArtworkGone");
    const auto document = co_await library.load(docId);
    if (!self)
        co_return {};
    if (!document)
        throw Failure("no document " + docId, "libraryWorkGone");
    if (!canPublish(*document)) {
        tell(refusalOf(*document));
        co_return {};
    }
    Published published;
    // For a document without an artwork the pair keeps its defaults, and take() treats an id below
    // 1 as a new artwork.
    if (const std::optional<qint64> id = artworkToUpdate(*document))
        published = co_await fetchPublished(*id);
    if (!self)
        co_return {};

    const auto look = [document = *document] {
        return std::pair(renderFirstFrame(document), usedColorGroup(seenDocument(document)));
    };
    const auto [picture, colors] = co_await inBackground(look);
    co_return [=, this, picture = picture, colors = colors] {
        m_document = *document;
        m_picture = picture;
        m_colors = colors;
        // m_document has to be set by now, because isDerived() reads it. take() comes last, so
        // that what is published wins over the name of the document.
        begin({{"title", shortText(document->name, longestTitle)}, {"isOriginal", !isDerived()}});
        take(published);
    };
}

QCoro::Task<PublishForm::Published> PublishForm::fetchPublished(qint64 id)
{
    const QPointer self(this);
    Artworks &artworks = shared<Artworks>();
    Albums &albums = shared<Albums>();
    const Artwork artwork = co_await artworks.fetchArtwork(id);
    if (!self)
        co_return {};
    if (!artworks.isOwn(artwork)) // of another account on this computer
        throw Failure("not the user's artwork", "apiArtworkNoPermission");
    co_return Published(artwork, co_await albums.fetchOfArtwork(id));
}

void PublishForm::take(const Published &published)
{
    const auto &[artwork, albums] = published;
    m_artworkId = artwork.id > 0 ? std::optional(artwork.id) : std::nullopt;
    if (m_artworkId) {
        begin(beginning(artwork));
        // A derived work is not original, whatever the server says of it.
        begin({{"isOriginal", artwork.isOriginal && !isDerived()}});
    }
    m_topicId = artwork.topicId;
    m_review = artwork.realPhotos;
    // Photos that the user has changed already stay. Otherwise those from the server are shown, or
    // none.
    if (!photos()->isChanged())
        photos()->show(m_review.value_or(RealPhotos()).images);
    m_formerAlbumId.reset();
    // Only the first album counts. It becomes both the choice and the former album, so if the user
    // leaves it alone, the two are equal and Publisher::sortIntoAlbum() moves nothing.
    if (!albums.isEmpty()) {
        begin({{"album", QVariant::fromValue(albums.first())}});
        m_formerAlbumId = albums.first().id;
    }
}

int PublishForm::layerCount() const
{
    return m_document.frames.isEmpty() ? 0 : int(visibleLayers(m_document.frames.first().layers).size());
}

QString PublishForm::photosRemark() const
{
    // What the reviewers said belongs to the former photos, so a change hides it.
    if (photos() && photos()->isChanged())
        return "publishRealPhotosDirty";
    return m_review && !m_review->images.isEmpty() ? m_review->review() : QString();
}

QCoro::Task<std::optional<PatternDocument>> PublishForm::checkedDocument()
{
    const StillHere isAwaited(shared<Router>(), this);
    const auto adapted = co_await shared<BrandAdaptation>().adaptWhenNeeded(m_document, BrandAdaptation::Publishing);
    if (!adapted || !isAwaited())
        co_return std::nullopt;
    const PublishedLayers layers{value("mergesLayers").toBool(),
                                 shared<LanguageController>().translate("publishMergedLayerName"),
                                 value("removesOffsets").toBool()};
    // The layers are merged or freed of their offsets before the check, so the findings speak of
    // what is published and not of what the editor shows.
    const auto check = [=] { return validateForPublish(normalizeLayersForPublish(*adapted, layers)); };
    const PublishCheckResult result = co_await inBackground(check);
    if (!isAwaited())
        co_return std::nullopt;
    if (!result.issues.isEmpty()) {
        const QVariantMap findings{{"issues", FieldForm<QList<PublishCheckIssue>>::show(result.issues)},
                                   {"isBlocked", result.hasErrors()}};
        const QVariant answer = co_await shared<Layers>().ask("Tessellane.Publishing/PublishCheckDialog", findings);
        // Errors are shown as well, but a yes does not get past them. With nothing but warnings
        // and mended cells, a yes goes on.
        if (!isAwaited() || !answer.toBool() || result.hasErrors())
            co_return std::nullopt;
    }
    co_return result.document;
}

QCoro::Task<bool> PublishForm::mayReplaceArtwork(Publication publication)
{
    const QPointer self(this);
    const StillHere isAwaited(shared<Router>(), this);
    const auto other = co_await shared<Publisher>().findOtherVersion(publication);
    // Without another version there is nothing to lose and no question. The result is false here
    // only if the form is gone.
    if (!self || !other)
        co_return bool(self);
    const QImage picture = co_await inBackground([=] { return renderFirstFrame(*other); });
    if (!isAwaited())
        co_return false;
    const QVariant answer = co_await shared<Layers>().ask("Tessellane.Publishing/ReplaceArtworkDialog",
                                                          {{"published", picture}, {"pattern", m_picture}});
    co_return answer.toBool();
}

QCoro::Task<QVariant> PublishForm::send()
{
    const QPointer self(this);
    const auto document = co_await checkedDocument();
    if (!self || !document)
        co_return {};
    // Two versions travel together: the document as the library has it, for its id and revision,
    // and the project, encoded from the checked and mended one.
    Publication publication{.document = m_document, .artworkId = m_artworkId};
    publication.project = co_await inBackground([=] { return encodeProjectFile(*document); });
    if (!self || !co_await mayReplaceArtwork(publication) || !self)
        co_return {};
    // The photos go up only after all questions, so a user who turns back there has sent none.
    const QList<PhotoImage> sentPhotos = co_await photos()->send("artwork_real_photo");
    if (!self || !setOff())
        co_return {};
    publication.fields = fieldsWith(sentPhotos);
    if (const QVariant album = value("album"); album.isValid())
        publication.albumId = album.value<AlbumSummary>().id;
    publication.formerAlbumId = m_formerAlbumId;
    co_return co_await shared<Publisher>().publish(publication);
}

QJsonObject PublishForm::fieldsWith(const QList<PhotoImage> &sentPhotos) const
{
    const auto given = [](const QString &text) { return text.isEmpty() ? QJsonValue() : QJsonValue(text); };
    const QString url = text("sourceUrl");
    // A label without an address is dropped.
    const QString label = url.isEmpty() ? QString() : text("sourceLabel");
    QJsonObject fields = artworkFields();
    // A new artwork sends null for an empty description. An update keeps the empty string, since
    // null would leave the old text in place.
    if (!isUpdate())
        fields["description"] = given(fields["description"].toString());
    fields["is_original"] = value("isOriginal").toBool();
    fields["user_tags"] = QJsonArray::fromStringList(value("userTags").toStringList());
    // An update names the source even when it is empty, so that the server hears of a removal. A
    // new artwork just leaves it out.
    if (isUpdate() || !url.isEmpty())
        fields["source_url"] = given(url);
    if (isUpdate() || !label.isEmpty())
        fields["source_label"] = given(label);
    // The other way round here: an update without a topic stays silent about it, a new artwork
    // says null.
    if (m_topicId || !isUpdate())
        fields["topic_id"] = m_topicId ? QJsonValue(*m_topicId) : QJsonValue();
    if (m_document.sourceArtworkId && !isUpdate())
        fields["source_artwork_id"] = *m_document.sourceArtworkId;
    // An update with untouched photos leaves the field out, so it does not speak of them at all.
    if (photos()->isChanged() || !isUpdate())
        fields["real_photos"] = FieldForm<QList<PhotoImage>>::write(sentPhotos);
    return fields;
}
