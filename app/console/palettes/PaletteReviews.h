#pragma once

#include "console/decisions/ReviewQueueOf.h"
#include "console/palettes/ReviewedPalette.h"

/// The shared palettes that moderators look at. Its parts are "review" and "all".
class PaletteReviews : public ReviewQueueOf<ReviewedPalette> {
    Q_OBJECT
    QML_ELEMENT

    /// Of those in "all", the ones with this status only: 1, or 0 for those that have been taken down.
    Q_PROPERTY(QVariant status MEMBER m_status NOTIFY narrowed)

public:
    using ReviewQueueOf::ReviewQueueOf;

    void classBegin() override;
    /// A ReviewedPalette with its colours, asked for anew each time.
    Q_INVOKABLE LoadedValue *detailOf(const QVariant &id);

protected:
    const QList<Decision> &decisions() const override;
    QStringList offered(const ReviewedPalette &palette) const override;
    bool keepsDecided() const override { return part() == "all"; }
    bool keepsAfter(const Decision &decision) const override;
    ServerRecords *records() override;

    QCoro::Task<ListPage<ReviewedPalette>> fetch(int page, int pageSize) override;
    QCoro::Task<std::optional<ReviewedPalette>> fetchNow(ReviewedPalette palette) override;
    QCoro::Task<> send(ReviewedPalette palette, Decision decision, QVariant answer) override;

private:
    QVariant m_status;
};
