/*
 * Gathers what a work's page shows of its homeworks: the paged list, a short preview, the user's
 * own one and whether he has finished a piece. The list, the own homework and the piece load
 * independently, and the preview is rebuilt whenever the list or the own homework changes. Loading
 * starts in componentComplete(), when QML has set the artwork id.
 */
#include "ArtworkHomework.h"

#include "api/homework/Homeworks.h"
#include "api/session/AuthNotifier.h"
#include "artwork/homework/FinishedPieces.h"
#include "core/tasks/Attempt.h"

static QString idOfHomework(const QVariant &homework)
{
    return QString::number(homework.value<HomeworkSubmission>().id);
}

ArtworkHomework::ArtworkHomework(QObject *parent)
    : PageObject(parent)
    , m_all([this](int page, int pageSize) { return fetch(page, pageSize); }, this)
    , m_preview(idOfHomework)
{
    connect(&m_all, &PagedList::changed, this, &ArtworkHomework::showPreview);
    connect(&m_all, &PagedList::outdated, &m_all, &PagedList::loadAtFirstLook);
}

void ArtworkHomework::componentComplete()
{
    PageObject::componentComplete();
    const Homeworks &homeworks = shared<Homeworks>();
    auto *own = new ChangeFollower([this] { return attempt(findOwn()); }, this);
    // A change matters only when it concerns the own homework. Additions and removals are followed
    // without looking at the id, since an added one may be the user's while m_own is still empty.
    connect(&homeworks, &Homeworks::changed, own, [this, own](const QVariant &id) {
        if (m_own && m_own->id == id)
            own->catchUp();
    });
    connect(&homeworks, &Homeworks::added, own, &ChangeFollower::catchUp);
    connect(&homeworks, &Homeworks::removed, own, &ChangeFollower::catchUp);
    connect(&shared<AuthNotifier>(), &AuthNotifier::userChanged, own, [this, own] {
        // Cleared before the new search, so that the homework of the previous user does not stay
        // on the page meanwhile.
        m_own.reset();
        showPreview();
        own->catchUp();
    });
    followChanges(shared<FinishedPieces>(), this, [this] { return findPiece(); });

    own->catchUp();
    runAlone(findPiece());
    m_all.loadAtFirstLook();
}

QCoro::Task<ListPage<HomeworkSubmission>> ArtworkHomework::fetch(int page, int pageSize)
{
    // The page may be destroyed during the wait, and m_total may be written only if it still
    // exists.
    const QPointer self(this);
    const auto answer = co_await shared<Homeworks>().fetchOfArtwork(m_artworkId, page, pageSize);
    // Without a total from the server, the number of items in this answer stands in for it.
    if (self)
        m_total = answer.total.value_or(int(answer.items.size()));
    co_return answer;
}

void ArtworkHomework::showPreview()
{
    constexpr int most = 6;
    QVariantList first;
    for (int row = 0; row < m_all.rowCount(); ++row) {
        // Takes rows 0 to 5 and the highlighted one wherever it is loaded: a highlight in row 9
        // makes seven entries.
        if (row < most || m_all.item(row).id == m_highlightId)
            first += m_all.at(row);
    }
    // The own homework is known without its page being loaded, so it can be appended when it is
    // the highlighted one.
    if (m_own && m_own->id == m_highlightId && !m_all.find(m_own->id)) // it lies on a later page
        first += own();
    m_preview.showAll(first);
    emit changed();
}

QCoro::Task<> ArtworkHomework::findOwn()
{
    const QPointer self(this);
    const auto own = co_await shared<Homeworks>().fetchOwn(m_artworkId);
    if (!self)
        co_return;
    m_own = own;
    showPreview();
}

QCoro::Task<> ArtworkHomework::findPiece()
{
    const QPointer self(this);
    // The empty task id names no task, so the latest finished piece is found.
    const auto piece = co_await shared<FinishedPieces>().read(finishedPiece, m_artworkId, QString());
    if (!self)
        co_return;
    m_hasFinishedPiece = piece.has_value();
    emit changed();
}

QString ArtworkHomework::ownReview() const
{
    // The homework's own status decides first; the number of the automatic review counts only
    // while that is neither accepted nor rejected. Numbers without a case read as pending.
    if (!m_own || m_own->status == HomeworkStatus::accepted)
        return "homeworkAlreadySubmitted";
    const QString reason = m_own->aiReviewReason.value_or(QString()).trimmed();
    if (m_own->status == HomeworkStatus::rejected)
        return "homeworkReviewRejected";
    switch (m_own->aiReviewStatus) {
    case 2:
        return reason.isEmpty() ? "homeworkReviewRejected"
                                : textKeyWith("homeworkReviewRejectedWithReason", {{"reason", reason}});
    case 3:
        return "homeworkReviewUncertain";
    case 4:
        return "homeworkReviewFailed";
    default:
        return "homeworkReviewPending";
    }
}

QString ArtworkHomework::ownTone() const
{
    if (!m_own || m_own->status == HomeworkStatus::accepted)
        return "success";
    // Has to agree with ownReview(): danger belongs to exactly the cases for which that returns a
    // rejection text.
    return m_own->status == HomeworkStatus::rejected || m_own->aiReviewStatus == 2 ? "danger" : "warning";
}
