#include "ReportForm.h"

#include "api/session/AuthNotifier.h"

ReportForm::ReportForm(QObject *parent)
    : PageObject(parent)
{
    connect(&m_reasons, &LoadedValue::changed, this, &ReportForm::changed);
}

QCoro::Task<QList<ReportReason>> ReportForm::fetchReasons()
{
    const QList<ReportReason> reasons = co_await shared<Reports>().fetchReasons();
    if (!reasons.isEmpty())
        co_return reasons;
    QList<ReportReason> usual;
    for (const int value : {1, 2, 3, 4, 5, 99})
        usual += ReportReason{.value = value, .label = {}};
    co_return usual;
}

int ReportForm::reason()
{
    const auto reasons = m_reasons.value().value<QList<ReportReason>>();
    return m_reason.value_or(reasons.isEmpty() ? 0 : reasons.first().value);
}

void ReportForm::setReason(int reason)
{
    m_reason = reason;
    emit changed();
}

void ReportForm::send()
{
    if (shared<AuthNotifier>().state().status != AuthStatus::authenticated) {
        tell("reportLoginRequired");
        return;
    }
    if (m_reasons.value().isNull()) {
        tell("reportReasonRequired");
        return;
    }
    const Report report{.targetType = valueNamed<ReportTargetType>(m_targetType).value_or(ReportTargetType::artwork),
                        .targetId = m_targetId,
                        .reason = reason(),
                        .detail = m_detail,
                        .evidence = m_evidence};
    sending->run([=, this] { return shared<Reports>().submit(report); },
                 [this] {
                     tell("reportSubmitSuccess");
                     emit sent();
                 });
}
