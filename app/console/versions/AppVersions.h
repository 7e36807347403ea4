/*
 * Declares a queue of versions whose only decision is to delete one.
 */
#pragma once

#include "console/decisions/ReviewQueueOf.h"
#include "console/versions/AppVersionRecord.h"

/// The newest version of each channel. One can be deleted here; a VersionForm does the rest.
class AppVersions : public ReviewQueueOf<AppVersionRecord> {
    Q_OBJECT
    QML_ELEMENT

public:
    using ReviewQueueOf::ReviewQueueOf;

    // Static and public, so that the versions can be read without a queue.
    [[nodiscard]] static QCoro::Task<QList<AppVersionRecord>> fetchAll(HttpClient &client);

protected:
    const QList<Decision> &decisions() const override;
    QStringList offered(const AppVersionRecord &) const override { return {"delete"}; }
    // A deleted version no longer exists, so it does not stay in the list.
    bool keepsDecided() const override { return false; }

    QCoro::Task<ListPage<AppVersionRecord>> fetch(int page, int pageSize) override;
    QCoro::Task<std::optional<AppVersionRecord>> fetchNow(AppVersionRecord version) override;
    QCoro::Task<> send(AppVersionRecord version, Decision decision, QVariant answer) override;
};
