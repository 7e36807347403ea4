/*
 * Derives what a page shows from its record, the state of `loading` and whether the record was
 * removed. It loads once when complete and again for each new user.
 */
#include "ShownRecord.h"

#include "components/layers/FailureToast.h"
#include "components/layers/Layers.h"

void ShownRecord::componentComplete()
{
    connect(loading, &PageAction::changed, this, [this] {
        emit changed();
        // What is shown stays, so nobody would see that it is old.
        if (!loading->isRunning() && !loading->failure().isEmpty() && content() == Shown)
            tellFailure(shared<Layers>(), loading->failure());
    });
    connect(&shared<AuthNotifier>(), &AuthNotifier::userChanged, this, &ShownRecord::renew);
    load();
}

ShownRecord::Content ShownRecord::content() const
{
    // A failure hides the record only if that is out of date; an up-to-date one stays and a toast
    // tells of it.
    if (isGone() || (!m_isUpToDate && !loading->isRunning() && !loading->failure().isEmpty()))
        return Failed;
    return record().isValid() ? Shown : Loading;
}

bool ShownRecord::isGone() const { return m_isRemoved || loading->failure().endsWith("NotFound"); }

void ShownRecord::load()
{
    loading->runEach([this] { return fetchAnew(); });
}

void ShownRecord::renew()
{
    m_isUpToDate = false;
    // Voids the requests under way: with m_attempt at 3, answers 1 to 3 are dropped and load()
    // starts the fourth.
    m_outdated = m_attempt;
    load();
}

void ShownRecord::follow(const ServerRecords &records)
{
    connect(&records, &ServerRecords::changed, this, [this](const QVariant &id, const QJsonObject &values) {
        // update() needs a record to write into, so earlier changes are dropped.
        if (!record().isValid() || id != idOfChanges())
            return;
        update(values);
        emit changed();
    });
    connect(&records, &ServerRecords::removed, this, [this](const QVariant &id) {
        if (id != idOfChanges())
            return;
        m_isRemoved = true;
        if (!loading->isRunning())
            emit removed(); // before anything changes on a page that closes now
        emit changed();
    });
}
