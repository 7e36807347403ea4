#include "HomeworkForm.h"

#include "account/signin/LoginPrompt.h"
#include "api/homework/Homeworks.h"
#include "api/session/AuthNotifier.h"
#include "artwork/homework/FinishedPieces.h"
#include "components/texts/LanguageController.h"

HomeworkForm::HomeworkForm(QObject *parent)
    : PageObject(parent)
{
    connect(this, &HomeworkForm::edited, this, [this] { m_isEdited = true; });
}

void HomeworkForm::classBegin()
{
    PageObject::classBegin();
    askBeforeLosing([this] { return m_isEdited ? "homeworkLeaveHint" : ""; });
}

void HomeworkForm::componentComplete()
{
    PageObject::componentComplete();
    connect(m_photos, &PhotoList::changed, this, [this] { m_isEdited |= m_photos->isChanged(); });
}

void HomeworkForm::open(qint64 artworkId, const QString &taskId)
{
    m_artworkId = artworkId;
    m_taskId = taskId;
    loading->run([this] { return load(); });
}

QCoro::Task<bool> HomeworkForm::askForAccount()
{
    const QString reason = shared<LanguageController>().translate("homeworkNeedsAccount");
    return shared<LoginPrompt>().loginPrompt(reason, LoginPrompt::GuestsToo);
}

QString HomeworkForm::userId() const
{
    const auto &user = shared<AuthNotifier>().state().user;
    return user ? user->userUuid : QString();
}

QCoro::Task<> HomeworkForm::load()
{
    const QPointer self(this);
    const bool mayGoOn = co_await askForAccount();
    if (!self)
        co_return;
    if (!mayGoOn) {
        emit refused();
        co_return;
    }
    const auto existing = co_await shared<Homeworks>().fetchOwn(m_artworkId);
    if (!self)
        co_return;
    const auto piece = co_await shared<FinishedPieces>().read(finishedPiece, m_artworkId, m_taskId);
    if (!self)
        co_return;

    m_userId = userId();
    m_homework = existing.value_or(HomeworkSubmission());
    m_homework.artworkId = m_artworkId;
    if (piece && (!existing || !m_taskId.isEmpty()))
        static_cast<FinishedPiece &>(m_homework) = *piece;
    m_notes = m_homework.content;
    m_photos->show(m_homework.photos());
    m_isReady = true;
    emit edited();
    m_isEdited = false;
    emit changed();
}

void HomeworkForm::submit()
{
    if (!m_isReady)
        return;
    if (m_photos->count() == 0 && !m_photos->isAdding()) {
        tell("homeworkPhotoRequired");
        return;
    }
    sending->run([this] { return send(); },
                 [this, wasUpdate = isUpdate()](const std::optional<HomeworkSubmission> &homework) {
                     if (!homework)
                         return;
                     m_isEdited = false;
                     tell(homework->status == HomeworkStatus::pending ? "homeworkReviewPending"
                              : wasUpdate                             ? "homeworkUpdated"
                                                                      : "homeworkPublished");
                     emit submitted();
                 });
}

QCoro::Task<std::optional<HomeworkSubmission>> HomeworkForm::send()
{
    const QPointer self(this);
    const bool mayGoOn = co_await askForAccount(); // the session may have ended meanwhile
    if (!self || !mayGoOn)
        co_return std::nullopt;
    if (userId() != m_userId) { // somebody else, whose own homework would be lost
        co_await load();
        co_return std::nullopt;
    }
    HomeworkSubmission homework = m_homework;
    homework.images = co_await m_photos->send("homework_image");
    if (!self)
        co_return std::nullopt;
    homework.content = m_notes;
    co_return co_await shared<Homeworks>().submit(homework);
}
