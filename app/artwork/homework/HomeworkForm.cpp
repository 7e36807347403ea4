/*
 * Lets the user publish a homework for an artwork or change the one he has. load() asks for an
 * account, fetches the existing homework and the finished piece, and returns a function that fills
 * the form from both. send() uploads the photos and submits a copy of the loaded homework, whose
 * id tells an update from a new one.
 */
#include "HomeworkForm.h"

#include "account/signin/AskForWriter.h"
#include "api/homework/Homeworks.h"
#include "artwork/homework/FinishedPieces.h"

HomeworkForm::HomeworkForm(QObject *parent)
    : LoadedForm({choiceValue("photos", {}, [this](const QString &) { return photosFault(); }), textValue("notes")},
                 parent)
{
}

QString HomeworkForm::photosFault() const
{
    // A photo that is still being added is enough for now; send() checks again when it is known
    // what became of it.
    return photos()->count() > 0 || photos()->isAdding() ? "" : "homeworkPhotoRequired";
}

QCoro::Task<bool> HomeworkForm::askForAccount() { return askForWriter(*this, "homeworkNeedsAccount"); }

QCoro::Task<LoadedForm::Beginning> HomeworkForm::load()
{
    const QPointer self(this);
    auto &homeworks = shared<Homeworks>();
    auto &pieces = shared<FinishedPieces>();
    const qint64 artworkId = m_artworkId;
    const QString taskId = m_taskId;
    if (!co_await askForAccount() || !self)
        co_return {};
    const auto existing = co_await homeworks.fetchOwn(artworkId);
    if (!self)
        co_return {};
    const auto piece = co_await pieces.read(finishedPiece, artworkId, taskId);
    co_return [=, this] {
        m_homework = existing.value_or(HomeworkSubmission());
        m_homework.artworkId = artworkId;
        // Bead data of an existing homework is replaced only when a task was named. The cast
        // assigns just the FinishedPiece part, so id, notes and photos stay.
        if (piece && (!existing || !taskId.isEmpty()))
            static_cast<FinishedPiece &>(m_homework) = *piece;
        // Photos that the user has changed while this was loading are kept.
        if (!photos()->isChanged())
            photos()->show(m_homework.photos());
        begin({{"notes", m_homework.content}});
    };
}

QCoro::Task<QVariant> HomeworkForm::send()
{
    const QPointer self(this);
    // Works on a copy, so a failed or abandoned sending leaves m_homework as it was loaded.
    HomeworkSubmission homework = m_homework;
    homework.content = typed("notes");
    homework.images = co_await photos()->send("homework_image");
    if (!self || !setOff())
        co_return {};
    if (homework.images.isEmpty()) { // the one that was being read has turned out to be none
        tell("homeworkPhotoRequired");
        co_return {};
    }
    co_return QVariant::fromValue(co_await shared<Homeworks>().submit(homework));
}

QString HomeworkForm::thanks(const QVariant &answer) const
{
    // isUpdate() still speaks of the time before sending, because send() does not write the answer
    // to m_homework. A first homework is therefore thanked for as published, not as updated.
    const bool isPending = answer.value<HomeworkSubmission>().status == HomeworkStatus::pending;
    return isPending ? "homeworkReviewPending" : isUpdate() ? "homeworkUpdated" : "homeworkPublished";
}
