/*
 * Collects a reason and a detail for a report and sends them through Reports. The reasons are
 * loaded by fetchReasons, and once they arrive the form begins with the first one. Until then send
 * has no reason and gives up with a message.
 */
#include "ReportForm.h"

#include "api/session/AuthNotifier.h"

ReportForm::ReportForm(QObject *parent)
    : Form({choiceValue("reason"), textValue("detail")}, parent)
{
    connect(&m_reasons, &LoadedValue::changed, this, [this] {
        const auto reasons = m_reasons.value().value<QList<ReportReason>>();
        if (!reasons.isEmpty())
            begin({{"reason", reasons.first().value}});
    });
}

QCoro::Task<QList<ReportReason>> ReportForm::fetchReasons()
{
    const QList<ReportReason> reasons = co_await shared<Reports>().fetchReasons();
    if (!reasons.isEmpty())
        co_return reasons;
    QList<ReportReason> usual;
    // Stand in when the server names no reasons. Their labels are empty, so whoever shows them has
    // to go by the value.
    for (const int value : {1, 2, 3, 4, 5, 99})
        usual += ReportReason{.value = value, .label = {}};
    co_return usual;
}

QCoro::Task<bool> ReportForm::askForAccount()
{
    const bool isSignedIn = shared<AuthNotifier>().state().status == AuthStatus::authenticated;
    if (!isSignedIn)
        tell("reportLoginRequired");
    co_return isSignedIn;
}

QCoro::Task<QVariant> ReportForm::send()
{
    const QVariant reason = value("reason");
    // An empty QVariant is returned and nothing is submitted.
    if (!reason.isValid()) { // they are still loading
        tell("reportReasonRequired");
        co_return {};
    }
    co_await shared<Reports>().submit(
        {.targetType = valueNamed<ReportTargetType>(m_targetType).value_or(ReportTargetType::artwork),
         .targetId = m_targetId,
         .reason = reason.toInt(),
         .detail = text("detail"),
         .evidence = m_evidence});
    co_return true;
}
