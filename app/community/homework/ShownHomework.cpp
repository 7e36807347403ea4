#include "ShownHomework.h"

#include "account/signin/LoginPrompt.h"
#include "api/client/ApiException.h"
#include "api/homework/Homeworks.h"
#include "community/artworks/ArtworkActions.h"
#include "components/layers/Confirmation.h"
#include "components/layers/Layers.h"
#include "components/texts/LanguageController.h"
#include "components/texts/ProjectAge.h"

void ShownHomework::classBegin()
{
    PageObject::classBegin();
    const Homeworks &homeworks = shared<Homeworks>();
    connect(&homeworks, &Homeworks::changed, this, [this](const QVariant &id, const QJsonObject &values) {
        if (id != m_homework.id)
            return;
        updateRecord(m_homework, values);
        emit changed();
    });
    connect(&homeworks, &Homeworks::removed, this, [this](const QVariant &id) {
        m_isGone |= id == m_homework.id;
        emit changed();
    });
}

void ShownHomework::setHomework(const HomeworkSubmission &homework)
{
    m_homework = homework;
    emit changed();
}

QString ShownHomework::age() const
{
    constexpr int countedDays = 30;
    const QDateTime now = QDateTime::currentDateTime();
    if (!m_homework.createdAt)
        return {};
    const QDateTime time = m_homework.createdAt->toLocalTime();
    return time.addDays(countedDays) > now ? projectAge(time, now, shared<LanguageController>(), countedDays)
                                           : time.toString("yyyy-MM-dd");
}

void ShownHomework::toggleLike()
{
    m_liking->run([this] { return like(); });
}

QCoro::Task<> ShownHomework::like()
{
    const QPointer homeworks(&shared<Homeworks>());
    const HomeworkSubmission homework = m_homework; // for another user, its list is built anew
    const bool isWanted = co_await shared<LoginPrompt>().isWishOpen([=] { return homeworks->isLiked(homework); });
    if (homeworks && isWanted)
        co_await homeworks->toggleLike(homework);
}

void ShownHomework::toggleFeatured()
{
    m_changing->run([this] { return feature(); });
}

QCoro::Task<> ShownHomework::feature()
{
    const QPointer self(this);
    const bool isFeatured = !m_homework.isFeatured;
    try {
        co_await shared<Homeworks>().setFeatured(m_homework.id, isFeatured);
    } catch (const ApiException &error) {
        constexpr int firstRefusal = 10000; // below are those of the connection and of the session
        if (error.code() < firstRefusal)
            throw;
        throw Failure(error.what(), "homeworkFeatureLimit");
    }
    if (self)
        tell(isFeatured ? "homeworkFeaturedToast" : "homeworkUnfeaturedToast");
}

void ShownHomework::remove()
{
    const auto &language = shared<LanguageController>();
    m_changing->runIf(
        confirm(shared<Layers>(), "homeworkDelete", language.translate("homeworkDeleteConfirm"), "commonDelete",
                Confirmation::Destructive),
        [this, homework = m_homework] { return shared<Homeworks>().remove(homework); },
        [this] { tell("homeworkDeleted"); });
}

void ShownHomework::makePoster(ArtworkSummary artwork) const
{
    artwork.previewUrl = m_homework.cover();
    shared<ArtworkActions>().run("sharePoster", artwork);
}
