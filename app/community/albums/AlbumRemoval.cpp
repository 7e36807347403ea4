/*
 * Asks with the album's title in the message, and removes the album through the shared Albums once
 * that is confirmed.
 */
#include "AlbumRemoval.h"

#include "api/albums/Albums.h"
#include "components/layers/Confirmation.h"
#include "components/layers/Layers.h"
#include "components/texts/LanguageController.h"

void AlbumRemoval::remove(const AlbumSummary &album)
{
    const auto &language = shared<LanguageController>();
    const QString message = language.translate("albumDeleteBody", {{"title", album.title}});
    removing->runIf(
        confirm(shared<Layers>(), "albumDeleteTitle", message, "commonDelete", Confirmation::Destructive),
        [this, id = album.id] { return shared<Albums>().remove(id); },
        [this] {
            tell("albumDeletedKeepWorks");
            emit removed();
        });
}
