#pragma once

#include "console/artworks/ReviewedArtwork.h"
#include "console/decisions/ReviewQueueOf.h"

/// The works that moderators look at. Its parts are "review", "passed" and "all".
class ArtworkReviews : public ReviewQueueOf<ReviewedArtwork> {
    Q_OBJECT
    QML_ELEMENT

public:
    using ReviewQueueOf::ReviewQueueOf;

    /// An ArtworkReviewDetail, asked for anew each time.
    Q_INVOKABLE LoadedValue *detailOf(const QVariant &id);

protected:
    const QList<Decision> &decisions() const override;
    QStringList offered(const ReviewedArtwork &artwork) const override;
    bool keepsDecided() const override { return part() == "all"; }
    ServerRecords *records() override;

    QCoro::Task<ListPage<ReviewedArtwork>> fetch(int page, int pageSize) override;
    QCoro::Task<std::optional<ReviewedArtwork>> fetchNow(ReviewedArtwork artwork) override;
    QCoro::Task<> send(ReviewedArtwork artwork, Decision decision, QVariant answer) override;
    QCoro::Task<QString> sendRest(QJsonObject now, Decision decision, QVariant answer) override;
};
