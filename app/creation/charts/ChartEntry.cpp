/*
 * Leads the user from a photo to a pattern in fixed steps: login prompt, picking, a check for
 * beads, framing, and the page that reads the chart. Each step waits for the one before, and an
 * empty answer or a user who has left ends the way silently.
 */
#include "ChartEntry.h"

#include "account/signin/LoginPrompt.h"
#include "components/files/PlatformImageService.h"
#include "components/texts/LanguageController.h"
#include "creation/charts/ChartReader.h"

bool ChartEntry::hasReader() const { return bool(shared<ChartReader>().extractChart); }

void ChartEntry::read(const QString &name)
{
    beginHere();
    m_taking->run([=, this] { return takePhoto(name.trimmed()); });
}

QCoro::Task<> ChartEntry::takePhoto(QString name)
{
    // Made before the first wait and asked after each one; otherwise a late answer could open the
    // next page over whatever the user has gone on to.
    const StillHere isAwaited(shared<Router>(), this);
    const auto &language = shared<LanguageController>();
    auto &router = shared<Router>();
    if (!co_await shared<LoginPrompt>().loginPrompt(language.translate("loginPromptMessage"), LoginPrompt::GuestsToo)
        || !isAwaited())
        co_return;
    const std::optional<PickedImage> picked = co_await shared<PlatformImageService>().pickOriginalImage();
    if (!picked || !isAwaited())
        co_return;
    // Checked before framing, so that nobody frames a photo in vain. The picture in it is replaced
    // by the framed part below.
    std::optional<ImageToPixelInput> photo = withBeads(picked->bytes);
    if (!photo)
        co_return;
    const QString title = language.translate("chartExtractTitle");
    const QVariant framed = co_await router.askView(
        "Tessellane.Components/ImageAdjustCropPage",
        {{"imageBytes", picked->bytes}, {"title", title}, {"tip", language.translate("chartExtractCropTip")}});
    photo->picture = framed.toByteArray();
    if (photo->picture.isEmpty() || !isAwaited())
        co_return;
    const QVariant pattern =
        co_await router.askView("Tessellane.Creation/ChartExtractPage",
                                {{"photo", QVariant::fromValue(*photo)}, {"name", name.isEmpty() ? title : name}});
    if (pattern.canConvert<PatternDocument>() && isAwaited())
        openNew(pattern.value<PatternDocument>());
}
