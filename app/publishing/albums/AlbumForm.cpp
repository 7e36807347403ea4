#include "AlbumForm.h"

#include "api/albums/Albums.h"
#include "components/layers/Confirmation.h"
#include "components/layers/Layers.h"
#include "components/navigation/Router.h"
#include "components/texts/LanguageController.h"

void AlbumForm::joinPage()
{
    shared<Router>().askBeforeClosing(
        this, [this] { return mayClose(); }, [this] { return isChanged(); });
}

bool AlbumForm::isChanged() const
{
    const auto before = m_album.value<AlbumSummary>();
    return !m_isOver
        && (m_title.trimmed() != before.title.trimmed() || m_isPublic != before.isPublic
            || m_description.trimmed() != before.description.value_or("").trimmed());
}

QCoro::Task<bool> AlbumForm::mayClose()
{
    if (!isChanged())
        co_return true;
    const auto &language = shared<LanguageController>();
    co_return co_await confirm(shared<Layers>(), language, "albumFormLeaveTitle",
                               language.translate("albumFormLeaveHint"), "albumFormLeaveConfirm",
                               Confirmation::Destructive);
}

QCoro::Task<AlbumSummary> AlbumForm::send()
{
    auto &albums = shared<Albums>();
    const QString title = m_title.trimmed();
    const QString description = m_description.trimmed();
    return m_album.isValid() ? albums.update(m_album.value<AlbumSummary>().id, title, description, m_isPublic)
                             : albums.create(title, description, m_isPublic);
}

void AlbumForm::save()
{
    saving->run([this] { return send(); },
                [this](const AlbumSummary &album) {
                    m_isOver = true;
                    tell(m_album.isValid() ? "albumFormUpdated" : "albumFormCreated");
                    emit saved(album);
                });
}
