#include "PublishForm.h"

#include "account/signin/LoginPrompt.h"
#include "api/albums/Albums.h"
#include "api/artworks/Artworks.h"
#include "api/client/ApiException.h"
#include "beads/adaptation/BrandAdaptation.h"
#include "components/layers/Layers.h"
#include "components/navigation/Router.h"
#include "components/texts/LanguageController.h"
#include "core/tasks/InBackground.h"
#include "patterns/document/UsedColors.h"
#include "patterns/projectfile/ProjectFile.h"
#include "patterns/publishing/PublishValidator.h"
#include "patterns/publishing/PublishedLayers.h"
#include "patterns/rendering/FramePicture.h"
#include "publishing/albums/AlbumChoice.h"
#include "publishing/sending/Publisher.h"
#include "store/documents/DocumentLibrary.h"

#include <QScopeGuard>

static constexpr int longestTitle = 50;

PublishForm::PublishForm(QObject *parent)
    : ArtworkEntries(parent)
{
    connect(this, &PublishForm::changed, this, &PublishForm::photosRemarkChanged);
}

void PublishForm::classBegin()
{
    PageObject::classBegin();
    askBeforeLosing([this] { return !m_isEdited ? "" : m_isOnItsWay ? "publishLeaveOnItsWay" : "publishLeaveHint"; });
    connect(&shared<Artworks>(), &Artworks::removed, this, [this](const QVariant &id) {
        if (m_artworkId != id.toLongLong())
            return;
        m_artworkId.reset(); // what the user has written serves for a new one
        emit changed();
    });
}

void PublishForm::componentComplete()
{
    connect(m_photos, &PhotoList::changed, this, [this] {
        m_isEdited = m_isEdited || m_photos->isChanged();
        emit photosRemarkChanged();
    });
}

QCoro::Task<> PublishForm::askForAlbum()
{
    const QPointer self(this);
    const QVariant current = m_album.isValid() ? QVariant(m_album.value<AlbumSummary>().id) : QVariant();
    const QVariant answer = co_await shared<AlbumChoice>().pick(current);
    if (!self || !answer.isValid())
        co_return;
    m_album = answer.toMap()["album"];
    emit edited();
}

void PublishForm::open(const QString &docId)
{
    loading->run([this, docId] { return load(docId); });
}

/// Why a document that can be opened cannot be published.
static QString refusalOf(const PatternDocument &document)
{
    if (document.sourceType == DocumentSourceType::library && !document.allowRepost)
        return "publishRepostForbiddenToast";
    return document.designStage == DesignStage::draft ? "publishIsDraft" : "publishIsInReview";
}

QCoro::Task<> PublishForm::load(QString docId)
{
    const QPointer self(this);
    const QString reason = shared<LanguageController>().translate("publishNeedsAccount");
    const bool mayGoOn = co_await shared<LoginPrompt>().loginPrompt(reason, LoginPrompt::GuestsToo);
    if (!self)
        co_return;
    if (!mayGoOn) {
        emit refused();
        co_return;
    }
    co_await shared<Publisher>().settle(docId);
    if (!self)
        co_return;
    const auto document = co_await shared<DocumentLibrary>().load(docId);
    if (!self)
        co_return;
    if (!document)
        throw Failure("no document " + docId, "libraryWorkGone");
    if (!canPublish(*document)) {
        tell(refusalOf(*document));
        emit refused();
        co_return;
    }

    const auto look = [document = *document] {
        const QSize size(document.width, document.height);
        const bool hasFrame = !document.frames.isEmpty();
        return std::pair(hasFrame ? renderFrameImage(size, document.colors, document.frames.first().layers) : QImage(),
                         usedColorGroup(document));
    };
    const auto [picture, colors] = co_await inBackground(look);
    if (!self)
        co_return;
    m_document = *document;
    m_picture = picture;
    m_colors = colors;
    m_isOriginal = !isDerived();
    m_title = document->name.left(longestTitle);
    if (!m_title.isEmpty() && m_title.back().isHighSurrogate()) // half a character
        m_title.chop(1);
    m_artworkId = artworkToUpdate(*document);
    if (m_artworkId)
        co_await loadArtwork(*m_artworkId);
    if (!self)
        co_return;
    m_isReady = true;
    emit edited();
    m_isEdited = false;
    emit changed();
}

QCoro::Task<> PublishForm::loadArtwork(qint64 id)
{
    const QPointer self(this);
    Artworks &artworks = shared<Artworks>();
    Albums &albums = shared<Albums>();
    try {
        const Artwork artwork = co_await artworks.fetchArtwork(id);
        if (!artwork.isOwner) // of another account on this computer
            throw Failure("not the user's artwork", "apiArtworkNoPermission");
        const QList<AlbumSummary> itsAlbums = co_await albums.fetchOfArtwork(id);
        if (self)
            take(artwork, itsAlbums);
    } catch (const ApiException &error) {
        if (!self || error.code() != Artworks::isGone)
            throw;
        tell("publishArtworkGone");
    }
}

void PublishForm::take(const Artwork &artwork, const QList<AlbumSummary> &albums)
{
    ArtworkEntries::take(artwork);
    m_tags = artwork.userTags;
    m_sourceUrl = artwork.sourceUrl.value_or(QString());
    m_sourceLabel = artwork.sourceLabel.value_or(QString());
    m_isOriginal = artwork.isOriginal && !isDerived();
    m_topicId = artwork.topicId;
    m_review = artwork.realPhotos;
    if (m_review)
        m_photos->show(m_review->images);
    if (!albums.isEmpty()) {
        m_album = QVariant::fromValue(albums.first());
        m_formerAlbumId = albums.first().id;
    }
}

int PublishForm::layerCount() const
{
    return m_document.frames.isEmpty() ? 0 : int(visibleLayers(m_document.frames.first().layers).size());
}

void PublishForm::setMergesLayers(bool merges)
{
    m_mergesLayers = merges;
    m_removesOffsets = m_removesOffsets && !merges; // merged layers have none
    emit edited();
}

QString PublishForm::photosRemark() const
{
    if (m_photos && m_photos->isChanged())
        return "publishRealPhotosDirty";
    return m_review && !m_review->images.isEmpty() ? m_review->review() : QString();
}

void PublishForm::submit()
{
    if (!m_isReady || !isValid())
        return;
    m_isEdited = true;
    sending->run([this] { return send(); },
                 [this, wasUpdate = isUpdate()](std::optional<qint64> artworkId) {
                     if (!artworkId)
                         return;
                     m_isEdited = false;
                     if (wasUpdate)
                         emit updated();
                     else
                         emit published(*artworkId);
                 });
}

QCoro::Task<std::optional<PatternDocument>> PublishForm::checkedDocument()
{
    const QPointer self(this);
    const int page = shared<Router>().pages()->topId();
    const auto isAwaited = [&] { return self && shared<Router>().pages()->topId() == page; };
    const auto adapted = co_await shared<BrandAdaptation>().adaptWhenNeeded(m_document);
    if (!adapted || !isAwaited())
        co_return std::nullopt;
    const PublishedLayers layers{m_mergesLayers, shared<LanguageController>().translate("publishMergedLayerName"),
                                 m_removesOffsets};
    const auto check = [=] { return validateForPublish(normalizeLayersForPublish(*adapted, layers)); };
    const PublishCheckResult result = co_await inBackground(check);
    if (!isAwaited())
        co_return std::nullopt;
    if (!result.issues.isEmpty()) {
        const QVariantMap findings{{"issues", FieldForm<QList<PublishCheckIssue>>::show(result.issues)},
                                   {"isBlocked", result.hasErrors()}};
        const QVariant answer = co_await shared<Layers>().ask("Tessellane.Publishing/PublishCheckDialog", findings);
        if (!isAwaited() || !answer.toBool() || result.hasErrors())
            co_return std::nullopt;
    }
    co_return result.document;
}

QCoro::Task<std::optional<qint64>> PublishForm::send()
{
    const QPointer self(this);
    const auto document = co_await checkedDocument();
    if (!self || !document)
        co_return std::nullopt;
    const QByteArray project = co_await inBackground([=] { return encodeProjectFile(*document); });
    if (!self)
        co_return std::nullopt;
    const QList<PhotoImage> photos = co_await m_photos->send("artwork_real_photo");
    if (!self)
        co_return std::nullopt;
    const std::optional<qint64> albumId =
        m_album.isValid() ? std::optional(m_album.value<AlbumSummary>().id) : std::nullopt;
    m_isOnItsWay = true;
    const auto arrived = qScopeGuard([self] {
        if (self)
            self->m_isOnItsWay = false;
    });
    co_return co_await shared<Publisher>().publish(
        {m_document, m_artworkId, fieldsWith(photos), project, albumId, m_formerAlbumId});
}

QJsonObject PublishForm::fieldsWith(const QList<PhotoImage> &photos) const
{
    const auto given = [](const QString &text) { return text.isEmpty() ? QJsonValue() : QJsonValue(text); };
    const QString url = m_sourceUrl.trimmed();
    const QString label = url.isEmpty() ? QString() : m_sourceLabel.trimmed();
    QJsonObject fields = writtenFields();
    if (!isUpdate())
        fields["description"] = given(fields["description"].toString());
    fields["is_original"] = m_isOriginal;
    fields["user_tags"] = QJsonArray::fromStringList(m_tags);
    if (isUpdate() || !url.isEmpty())
        fields["source_url"] = given(url);
    if (isUpdate() || !label.isEmpty())
        fields["source_label"] = given(label);
    if (m_topicId || !isUpdate())
        fields["topic_id"] = m_topicId ? QJsonValue(*m_topicId) : QJsonValue();
    if (m_document.sourceArtworkId && !isUpdate())
        fields["source_artwork_id"] = *m_document.sourceArtworkId;
    if (m_photos->isChanged() || !isUpdate())
        fields["real_photos"] = FieldForm<QList<PhotoImage>>::write(photos);
    return fields;
}
