#pragma once

#include "community/reports/Reports.h"
#include "components/forms/Form.h"
#include "core/sharing/LoadedValue.h"

/// Why somebody reports something: the value of a "reason", and a "detail" if he likes.
class ReportForm : public Form {
    Q_OBJECT
    QML_ELEMENT

    /// By its name in ReportTargetType.
    Q_PROPERTY(QString targetType MEMBER m_targetType)
    Q_PROPERTY(qint64 targetId MEMBER m_targetId)
    /// Addresses of pictures.
    Q_PROPERTY(QStringList evidence MEMBER m_evidence)
    /// The reasons that the server knows, or the usual ones. The first one counts until the user has chosen.
    Q_PROPERTY(LoadedValue *reasons READ reasons CONSTANT)

public:
    explicit ReportForm(QObject *parent = nullptr);

    LoadedValue *reasons() { return &m_reasons; }
    /// A reason is soon chosen again, but not the words.
    QString loss() const override { return text("detail").isEmpty() ? QString() : Form::loss(); }

protected:
    QCoro::Task<bool> askForAccount() override;
    QCoro::Task<QVariant> send() override;
    QString thanks(const QVariant &) const override { return "reportSubmitSuccess"; }

private:
    [[nodiscard]] QCoro::Task<QList<ReportReason>> fetchReasons();

    QString m_targetType;
    qint64 m_targetId = 0;
    QStringList m_evidence;
    LoadedValue m_reasons{[this] { return fetchReasons(); }};
};
