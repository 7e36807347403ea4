#include "AlbumRemoval.h"

#include "api/albums/Albums.h"
#include "components/layers/Confirmation.h"
#include "components/layers/Layers.h"
#include "components/texts/LanguageController.h"

void AlbumRemoval::remove(const AlbumSummary &album)
{
    removing->run([=, this] { return askAndRemove(album); },
                  [this](bool isGone) {
                      if (!isGone)
                          return;
                      tell("albumDeletedKeepWorks");
                      emit removed();
                  });
}

QCoro::Task<bool> AlbumRemoval::askAndRemove(AlbumSummary album)
{
    auto &albums = shared<Albums>();
    const auto &language = shared<LanguageController>();
    const QString message = language.translate("albumDeleteBody", {{"title", album.title}});
    if (!co_await confirm(shared<Layers>(), language, "albumDeleteTitle", message, "commonDelete",
                          Confirmation::Destructive))
        co_return false;
    co_await albums.remove(album.id);
    co_return true;
}
