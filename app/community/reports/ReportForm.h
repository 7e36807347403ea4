#pragma once

#include "api/reports/Reports.h"
#include "components/pages/PageObject.h"
#include "core/sharing/LoadedValue.h"

/// Why somebody reports something.
class ReportForm : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    /// By its name in ReportTargetType.
    Q_PROPERTY(QString targetType MEMBER m_targetType)
    Q_PROPERTY(qint64 targetId MEMBER m_targetId)
    /// Addresses of pictures.
    Q_PROPERTY(QStringList evidence MEMBER m_evidence)

    /// The reasons that the server knows, or the usual ones.
    Q_PROPERTY(LoadedValue *reasons READ reasons CONSTANT)
    Q_PROPERTY(int reason READ reason WRITE setReason NOTIFY changed)
    Q_PROPERTY(QString detail MEMBER m_detail NOTIFY changed)
    Q_PROPERTY(PageAction *sending MEMBER sending CONSTANT)

public:
    explicit ReportForm(QObject *parent = nullptr);

    PageAction *const sending = new PageAction(this);

    LoadedValue *reasons() { return &m_reasons; }
    /// The first one until the user has chosen.
    int reason();
    void setReason(int reason);

    Q_INVOKABLE void send();

signals:
    void changed();
    void sent();

private:
    [[nodiscard]] QCoro::Task<QList<ReportReason>> fetchReasons();

    QString m_targetType;
    qint64 m_targetId = 0;
    QStringList m_evidence;
    std::optional<int> m_reason;
    QString m_detail;
    LoadedValue m_reasons{[this] { return fetchReasons(); }};
};
