#include "Homepage.h"

#include "account/signin/LoginPrompt.h"
#include "api/homework/Homeworks.h"
#include "api/people/People.h"
#include "api/session/AuthNotifier.h"

void Homepage::classBegin()
{
    PageObject::classBegin();
    connect(&shared<People>(), &People::changed, this, [this](const QVariant &uuid, const QJsonObject &values) {
        if (!m_shown || uuid != m_shown->user.uuid)
            return;
        m_shown->update(values);
        emit changed();
    });
    connect(&shared<AuthNotifier>(), &AuthNotifier::userChanged, this, [this] {
        m_isUpToDate = false;
        emit changed();
        load();
    });
}

void Homepage::load()
{
    const int attempt = ++m_attempt;
    loading->runFor(
        attempt, [this] { return shared<People>().fetchHomepage(m_publicId); },
        [=, this](const UserHomepage &homepage) {
            if (attempt != m_attempt)
                return;
            m_shown = homepage;
            m_isUpToDate = true;
            emit changed();
        });
}

void Homepage::toggleLike()
{
    m_liking->run([this] { return like(); });
}

QCoro::Task<> Homepage::like()
{
    const QPointer self(this);
    const UserHomepage homepage = *m_shown;
    const auto isLiked = [&people = shared<People>(), id = m_publicId]() -> QCoro::Task<bool> {
        const UserHomepage present = co_await people.fetchHomepage(id);
        co_return present.isLiked;
    };
    const bool isWanted = co_await shared<LoginPrompt>().isWishOpen(isLiked);
    if (self && isWanted)
        co_await shared<People>().toggleLike(m_publicId, homepage);
}

QCoro::Task<ListPage<HomeworkSubmission>> Homepage::fetchHomework(int page, int pageSize)
{
    return shared<Homeworks>().fetchOfUser(m_shown ? m_shown->user.uuid : QString(), page, pageSize);
}
