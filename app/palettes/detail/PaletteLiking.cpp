/*
 * Toggles the like of a palette once the login prompt has let the user, or a guest, go on.
 */
#include "PaletteLiking.h"

#include "account/signin/LoginPrompt.h"
#include "api/palettes/SharedPalettes.h"
#include "components/texts/LanguageController.h"

void PaletteLiking::turn(const SharedPalette &palette)
{
    liking->run([=, this] { return like(palette); });
}

QCoro::Task<> PaletteLiking::like(SharedPalette palette)
{
    // The page may close while the prompt is open; then nothing is toggled.
    const QPointer self(this);
    const QString reason = shared<LanguageController>().translate("loginPromptMessage");
    const bool mayGoOn = co_await shared<LoginPrompt>().loginPrompt(reason, LoginPrompt::GuestsToo);
    if (self && mayGoOn)
        co_await shared<SharedPalettes>().toggleLike(palette);
}
