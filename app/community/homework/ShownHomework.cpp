/*
 * Shows one homework and runs its actions, each through a PageAction of its own. The record comes
 * from outside, and the actions need it to be there, while age() is empty without it. Changes go
 * through the shared Homeworks.
 */
#include "ShownHomework.h"

#include "api/client/ApiException.h"
#include "community/artworks/ArtworkActions.h"
#include "components/layers/Confirmation.h"
#include "components/layers/Layers.h"
#include "components/texts/LanguageController.h"
#include "components/texts/PlainTimes.h"

void ShownHomework::componentComplete()
{
    // The age grows though the record stays the same, so the passing minutes have to tell the
    // change.
    connect(&shared<LanguageController>(), &LanguageController::minutePassed, this, &ShownHomework::changed);
}

QString ShownHomework::age() const
{
    if (!m_record || !m_record->createdAt)
        return {};
    const QDateTime time = m_record->createdAt->toLocalTime();
    return shared<LanguageController>().ageText(time, 30, PlainTimes::day(time.date()));
}

void ShownHomework::toggleLike()
{
    m_liking->run([this] { return shared<Homeworks>().toggleLike(*m_record); });
}

void ShownHomework::toggleFeatured()
{
    m_featuring->run([this] { return feature(); });
}

QCoro::Task<> ShownHomework::feature()
{
    // The page may be gone when the server answers, and then there is nobody to tell.
    const QPointer self(this);
    // Worked out before the wait, since the record may change meanwhile and the toast must name
    // what was asked for.
    const bool isFeatured = !m_record->isFeatured;
    try {
        co_await shared<Homeworks>().setFeatured(m_record->id, isFeatured);
    } catch (const ApiException &error) {
        // Only a refusal gets the words about the limit. Other errors go on as they are.
        if (!error.isRefusal())
            throw;
        throw Failure(error.what(), "homeworkFeatureLimit");
    }
    if (self)
        tell(isFeatured ? "homeworkFeaturedToast" : "homeworkUnfeaturedToast");
}

void ShownHomework::remove()
{
    const auto &language = shared<LanguageController>();
    m_removing->runIf(
        confirm(shared<Layers>(), "homeworkDelete", language.translate("homeworkDeleteConfirm"), "commonDelete",
                Confirmation::Destructive),
        [this, homework = *m_record] { return shared<Homeworks>().remove(homework); },
        [this] { tell("homeworkDeleted"); });
}

void ShownHomework::makePoster(ArtworkSummary artwork) const
{
    artwork.previewUrl = m_record->cover();
    artwork.userUuid = m_record->userUuid; // who has set this address
    shared<ArtworkActions>().run("sharePoster", artwork);
}
