#pragma once

#include "api/albums/AlbumSummary.h"
#include "api/artworks/Artwork.h"
#include "core/tasks/RunAlone.h"
#include "patterns/document/PatternDocument.h"
#include "publishing/form/ArtworkForm.h"
#include "publishing/sending/Publication.h"

/// What the user says of a document that he gives to the community, or of the artwork that it is there already.
class PublishForm : public ArtworkForm {
    Q_OBJECT
    QML_ELEMENT

    /// Of a document in the library.
    Q_PROPERTY(QString docId MEMBER m_docId)
    Q_PROPERTY(PatternDocument document READ document NOTIFY opened)
    Q_PROPERTY(QImage picture MEMBER m_picture NOTIFY opened)
    /// Those that are painted somewhere.
    Q_PROPERTY(QVariant colors READ colors NOTIFY opened)
    Q_PROPERTY(int layerCount READ layerCount NOTIFY opened)
    Q_PROPERTY(bool isAnimated READ isAnimated NOTIFY opened)
    Q_PROPERTY(bool isUpdate READ isUpdate NOTIFY opened)
    /// The key of the text that tells how the photos are doing with the reviewers; empty when there is nothing to say.
    Q_PROPERTY(QString photosRemark READ photosRemark NOTIFY changed)

public:
    explicit PublishForm(QObject *parent = nullptr);
    void classBegin() override;

    const PatternDocument &document() const { return m_document; }
    QVariant colors() const { return FieldForm<QList<PixelColor>>::show(m_colors); }
    int layerCount() const;
    bool isAnimated() const { return m_document.frames.size() > 1; }
    bool isUpdate() const { return m_artworkId.has_value(); }
    bool isDerived() const override { return m_document.sourceArtworkId.has_value(); }
    QString photosRemark() const;
    QString loss() const override;

    /// Lets the user choose one of his albums, or make one.
    Q_INVOKABLE void chooseAlbum() { runAlone(askForAlbum()); }

protected:
    QCoro::Task<Beginning> load() override;
    /// Returns the id of the artwork, or 0 when the server does not tell. Asks before whether the user agrees to what
    /// the check found.
    QCoro::Task<QVariant> send() override;
    QCoro::Task<bool> askForAccount() override;
    QString thanks(const QVariant &) const override { return isUpdate() ? "updateSuccess" : ""; }

private:
    /// What the community has of a document already, with the albums that it lies in.
    using Published = std::pair<Artwork, QList<AlbumSummary>>;
    [[nodiscard]] QCoro::Task<Published> fetchPublished(qint64 id);
    void take(const Published &published);

    [[nodiscard]] QCoro::Task<> askForAlbum();

    /// Nothing when the user has turned back.
    [[nodiscard]] QCoro::Task<std::optional<PatternDocument>> checkedDocument();
    /// Asks when the artwork shows what has come from another computer.
    [[nodiscard]] QCoro::Task<bool> mayReplaceArtwork(Publication publication);
    QJsonObject fieldsWith(const QList<PhotoImage> &sentPhotos) const;

    QString m_docId;
    PatternDocument m_document;
    std::optional<qint64> m_artworkId;
    QImage m_picture;
    QList<PixelColor> m_colors;

    std::optional<qint64> m_formerAlbumId;
    std::optional<qint64> m_topicId;
    std::optional<RealPhotos> m_review;
};
