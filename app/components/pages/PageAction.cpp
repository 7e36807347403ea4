/*
 * Keeps account of running work: begin() notes the subject and returns a function that attempt()
 * calls at the end, with the exception or null. That function can outlive the page, so it holds
 * copies and guarded pointers.
 */
#include "PageAction.h"

#include "api/session/AuthNotifier.h"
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

PageAction::PageAction(PageObject *page, QString whatFailedKey)
    : QObject(page)
    , m_page(*page)
    , m_failureShown(ByToast)
    , m_whatFailedKey(std::move(whatFailedKey))
{
}

// Rethrowing is how the type behind the pointer is found. Other exceptions borrow the text of a
// plain Failure.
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
    // An empty function counts as false, so runFor() does not start the work.
    if (m_subjects.contains(subject))
        return {};
    m_subjects += subject;
    m_failure.clear();
    emit changed();

    const QPointer self(this);
    const QPointer layers(&m_page.shared<Layers>());
    const QPointer auth(&m_page.shared<AuthNotifier>());
    // Remembers who began. If A starts it and B has signed in by the end, no toast appears; if
    // nobody has, it still does.
    const QVariant account = auth->isRegisteredUser() ? auth->uuid() : QVariant();
    return [=, shown = m_failureShown, whatKey = m_whatFailedKey](const std::exception_ptr &failure) {
        const QString textKey = failure ? textKeyOf(failure) : QString();
        // The next user need not hear of it.
        const bool isOthers = auth && account.isValid() && auth->uuid().isValid() && auth->uuid() != account;
        if (failure && shown == ByToast && layers && !isOthers)
            tellFailure(*layers, whatKey, textKey);
        // Comes after the toast, which is shown even when the page has closed.
        if (!self)
            return;
        self->m_subjects.removeOne(subject);
        if (failure)
            self->m_failure = textKey;
        emit self->changed();
    };
}
