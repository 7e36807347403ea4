/*
 * Starts the ways to a pattern that need a file, a photo or an account, and reports by signal when
 * the next page may open. Both the picker and the sign-in take time, so their callbacks check that
 * this page is still in front before they go on.
 */
#include "QuickStart.h"

#include "account/signin/LoginPrompt.h"
#include "components/files/PlatformImageService.h"
#include "components/texts/LanguageController.h"
#include "editor/document/ProjectFiles.h"

void QuickStart::openProjectFile() { shared<ProjectFiles>().choose(); }
void QuickStart::openProjectFile(const QUrl &address) { shared<ProjectFiles>().open(address); }

void QuickStart::pickPhoto()
{
    beginHere(); // a section may have been built below another page
    m_picking->run([this] { return shared<PlatformImageService>().pickOriginalImage(); },
                   [this](const std::optional<PickedImage> &image) {
                       // Nothing was picked, or the user has moved on meanwhile.
                       if (!image || !isInFront())
                           return;
                       if (const auto input = withBeads(image->bytes))
                           emit photoPicked(*input);
                   });
}

void QuickStart::describe()
{
    // The beads are checked after the sign-in, and without them no signal comes.
    askForAccount("loginPromptMessage", "loginPromptTitle", [this] {
        if (hasBeads())
            emit mayDescribe();
    });
}

void QuickStart::redraw()
{
    askForAccount("voziruroLoginBody", "voziruroLoginTitle", [this] { emit mayRedraw(); });
}

void QuickStart::askForAccount(const QString &reasonKey, const QString &titleKey, const std::function<void()> &next)
{
    beginHere();
    const QString reason = shared<LanguageController>().translate(reasonKey);
    // Copies of the texts and of next are captured, because the references end with this call,
    // before the answer is there.
    m_signingIn->run([=, this] { return shared<LoginPrompt>().loginPrompt(reason, LoginPrompt::GuestsToo, titleKey); },
                     [=, this](bool isSignedIn) {
                         if (isSignedIn && isInFront())
                             next();
                     });
}
