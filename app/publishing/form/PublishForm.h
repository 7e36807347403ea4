#pragma once

#include "api/albums/AlbumSummary.h"
#include "api/artworks/Artwork.h"
#include "components/files/PhotoList.h"
#include "core/tasks/RunAlone.h"
#include "patterns/document/PatternDocument.h"
#include "publishing/form/ArtworkEntries.h"

/// What the user says of a document that he gives to the community, or of the artwork that it is there already.
class PublishForm : public ArtworkEntries {
    Q_OBJECT
    QML_ELEMENT

    /// The document with its artwork. Before that is here, nothing can be written or sent.
    Q_PROPERTY(PageAction *loading MEMBER loading CONSTANT)
    Q_PROPERTY(bool isReady MEMBER m_isReady NOTIFY changed)
    Q_PROPERTY(PatternDocument document READ document NOTIFY changed)
    Q_PROPERTY(QImage picture MEMBER m_picture NOTIFY changed)
    /// Those that are painted somewhere.
    Q_PROPERTY(QVariant colors READ colors NOTIFY changed)
    Q_PROPERTY(int layerCount READ layerCount NOTIFY changed)
    Q_PROPERTY(bool isAnimated READ isAnimated NOTIFY changed)
    Q_PROPERTY(bool isUpdate READ isUpdate NOTIFY changed)

    Q_PROPERTY(QStringList tags MEMBER m_tags NOTIFY edited)
    Q_PROPERTY(QString sourceUrl MEMBER m_sourceUrl NOTIFY edited)
    Q_PROPERTY(QString sourceLabel MEMBER m_sourceLabel NOTIFY edited)
    Q_PROPERTY(bool isOriginal MEMBER m_isOriginal NOTIFY edited)
    Q_PROPERTY(bool mergesLayers READ mergesLayers WRITE setMergesLayers NOTIFY edited)
    Q_PROPERTY(bool removesOffsets MEMBER m_removesOffsets NOTIFY edited)
    /// An AlbumSummary, or undefined for none.
    Q_PROPERTY(QVariant album MEMBER m_album NOTIFY edited)
    Q_PROPERTY(PhotoList *photos MEMBER m_photos NOTIFY changed)
    /// The key of the text that tells how the photos are doing with the reviewers; empty when there is nothing to say.
    Q_PROPERTY(QString photosRemark READ photosRemark NOTIFY photosRemarkChanged)

public:
    explicit PublishForm(QObject *parent = nullptr);
    void classBegin() override;
    void componentComplete() override;

    PageAction *const loading = new PageAction(this, PageAction::ByPage);

    const PatternDocument &document() const { return m_document; }
    QVariant colors() const { return FieldForm<QList<PixelColor>>::show(m_colors); }
    int layerCount() const;
    bool isAnimated() const { return m_document.frames.size() > 1; }
    bool isUpdate() const { return m_artworkId.has_value(); }
    bool isDerived() const override { return m_document.sourceArtworkId.has_value(); }
    bool mergesLayers() const { return m_mergesLayers; }
    void setMergesLayers(bool merges);
    QString photosRemark() const;

    /// Begins with a document of the library. Whoever is not signed in can do so first.
    Q_INVOKABLE void open(const QString &docId);
    /// Lets the user choose one of his albums, or make one.
    Q_INVOKABLE void chooseAlbum() { runAlone(askForAlbum()); }
    /// Sends it, after the user has agreed to what the check found.
    Q_INVOKABLE void submit();

signals:
    void photosRemarkChanged();

    /// The document cannot be published; the user knows why.
    void refused();
    /// There is a new artwork. Its id is 0 when the server does not tell.
    void published(qint64 artworkId);
    void updated();

private:
    [[nodiscard]] QCoro::Task<> load(QString docId);
    [[nodiscard]] QCoro::Task<> loadArtwork(qint64 id);
    void take(const Artwork &artwork, const QList<AlbumSummary> &albums);

    [[nodiscard]] QCoro::Task<> askForAlbum();

    /// Nothing when the user has turned back.
    [[nodiscard]] QCoro::Task<std::optional<qint64>> send();
    [[nodiscard]] QCoro::Task<std::optional<PatternDocument>> checkedDocument();
    QJsonObject fieldsWith(const QList<PhotoImage> &photos) const;

    bool m_isReady = false;
    PatternDocument m_document;
    std::optional<qint64> m_artworkId;
    QImage m_picture;
    QList<PixelColor> m_colors;

    QStringList m_tags;
    QString m_sourceUrl;
    QString m_sourceLabel;
    bool m_isOriginal = true;
    bool m_mergesLayers = false;
    bool m_removesOffsets = false;
    QVariant m_album;
    std::optional<qint64> m_formerAlbumId;
    std::optional<qint64> m_topicId;
    PhotoList *m_photos = nullptr;
    std::optional<RealPhotos> m_review;

    /// The server is being asked to take it, which goes on without the page.
    bool m_isOnItsWay = false;
};
