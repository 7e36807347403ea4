#include "PageAction.h"

#include "components/layers/FailureToast.h"
#include "components/layers/Layers.h"
#include "components/pages/PageObject.h"
#include "core/failure/Failure.h"

PageAction::PageAction(PageObject *page, FailureShown failureShown)
    : QObject(page)
    , m_page(*page)
    , m_failureShown(failureShown)
{
}

static QString textKeyOf(const std::exception_ptr &failure)
{
    try {
        std::rethrow_exception(failure);
    } catch (const Failure &error) {
        qInfo("An action failed: %s", error.what());
        return error.textKey();
    } catch (const std::exception &error) {
        qCritical("An action failed: %s", error.what());
        return Failure(error.what()).textKey();
    }
}

PageAction::Ending PageAction::begin(const QVariant &subject)
{
    if (m_subjects.contains(subject))
        return {};
    m_subjects += subject;
    m_failure.clear();
    emit changed();

    const QPointer self(this);
    const QPointer layers(&m_page.shared<Layers>());
    return [=, shown = m_failureShown](const std::exception_ptr &failure) {
        const QString textKey = failure ? textKeyOf(failure) : QString();
        if (failure && shown == ByToast && layers)
            tellFailure(*layers, textKey);
        if (!self)
            return;
        self->m_subjects.removeOne(subject);
        if (failure)
            self->m_failure = textKey;
        emit self->changed();
    };
}
