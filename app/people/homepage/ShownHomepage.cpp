/*
 * Keeps the number of likes on a homepage current while artworks are liked elsewhere, and passes
 * on the user's own like.
 */
#include "ShownHomepage.h"

#include "api/artworks/Artworks.h"
#include "api/homework/Homeworks.h"

void ShownHomepage::classBegin()
{
    ShownRecordOf::classBegin();
    connect(&shared<Artworks>(), &Artworks::liked, this, [this](const QString &authorUuid, qint64 difference) {
        // The signal comes for every author, and perhaps before the homepage has been loaded.
        if (!m_record || authorUuid != m_record->user.uuid)
            return;
        // The difference is added without another fetch; it can be negative.
        m_record->stats.likeCount += difference;
        emit changed();
    });
}

void ShownHomepage::toggleLike()
{
    m_liking->run([this] { return shared<People>().toggleLike(id(), *m_record); });
}

QCoro::Task<ListPage<HomeworkSubmission>> ShownHomepage::fetchHomework(int page, int pageSize)
{
    // Until the homepage is there, the uuid is empty.
    return shared<Homeworks>().fetchOfUser(m_record ? m_record->user.uuid : QString(), page, pageSize);
}
