#pragma once

#include "console/decisions/ReviewQueueOf.h"
#include "console/reports/AdminReport.h"

/// What people have reported. Its parts are the names of the ReportStatus, or "all".
class ReportReviews : public ReviewQueueOf<AdminReport> {
    Q_OBJECT
    QML_ELEMENT

    /// The name of the only ReportTargetType that is wanted, or "all".
    Q_PROPERTY(QString targetType MEMBER m_targetType NOTIFY narrowed)

public:
    using ReviewQueueOf::ReviewQueueOf;

    /// An AdminReport, asked for anew each time.
    Q_INVOKABLE LoadedValue *detailOf(const QVariant &id);

protected:
    const QList<Decision> &decisions() const override;
    QStringList offered(const AdminReport &report) const override;
    bool keepsDecided() const override { return part() == "all"; }

    QCoro::Task<ListPage<AdminReport>> fetch(int page, int pageSize) override;
    QCoro::Task<std::optional<AdminReport>> fetchNow(AdminReport report) override;
    QCoro::Task<> send(AdminReport report, Decision decision, QVariant answer) override;

private:
    QString m_targetType = "all";
};
