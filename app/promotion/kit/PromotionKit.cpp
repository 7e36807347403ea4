/*
 * Makes the pictures and the text for one work and saves the pictures on request. A drawing gets
 * the pattern once, renders it in the background and ends in take(), which has a text written
 * after the first pictures if there is none. That text comes back through the changed signal of
 * the shared PromoCopies. The page may be closed during a wait, so the coroutines hold a QPointer
 * to it and look at that before they touch a member again.
 */
#include "PromotionKit.h"

#include "components/files/FileDialogs.h"
#include "components/files/PlatformFileIo.h"
#include "components/layers/Layers.h"
#include "components/layers/dialogs/BackupLocation.h"
#include "components/texts/LanguageController.h"
#include "core/failure/Failure.h"
#include "core/files/FileNames.h"
#include "core/files/SafeFile.h"
#include "core/settings/StoredOptions.h"
#include "core/tasks/InBackground.h"
#include "exports/watermark/Watermark.h"
#include "promotion/kit/PromotionKits.h"
#include "promotion/post/PromoCopies.h"

#include <QDir>

namespace {

struct PictureNames {
    QString file;
    QString labelKey;
};

} // namespace

// The order must be that of drawPromotionPictures, because one index serves both lists: 1 is the
// pattern sheet here and in m_pictures.
static const QList<PictureNames> &pictureNames()
{
    static const QList<PictureNames> names{{"promo_cover_poster_3x4", "promoKitPosterTab"},
                                           {"promo_blueprint_orig", "promoKitOriginalBlueprintTab"},
                                           {"promo_blueprint_mirror", "promoKitMirroredBlueprintTab"}};
    return names;
}

void PromotionKit::componentComplete()
{
    // The stored watermark has to be in m_sheet before draw() below, or the first pictures would
    // be made without it.
    shared<Watermark>().readInto(m_sheet);
    emit changed();
    emit copyChanged();
    // The signal tells of texts for other works too, hence the comparison of ids. It is connected
    // before draw(), so a text that the first pictures set off is noticed.
    connect(&shared<PromoCopies>(), &PromoCopies::changed, this, [this](qint64 artworkId) {
        if (artworkId == m_artwork.id)
            emit copyChanged();
    });
    draw();
}

QVariantList PromotionKit::pictures() const
{
    QVariantList previews;
    // Runs over the names, not over m_pictures, so there are three entries even before the first
    // drawing: value(i) then gives an empty picture, whose preview is null.
    for (int i = 0; i < pictureNames().size(); ++i)
        previews += m_pictures.value(i).preview;
    return previews;
}

bool PromotionKit::isWriting() const { return shared<PromoCopies>().isWriting(m_artwork.id); }
bool PromotionKit::hasCopy() const { return shared<PromoCopies>().find(m_artwork.id).has_value(); }

PromoCopy PromotionKit::copy() const
{
    // Until a complete text is stored, the page shows one made from the data of the work. Only
    // hasCopy() tells the two apart.
    return shared<PromoCopies>().find(m_artwork.id).value_or(fallbackPromoCopy(m_artwork));
}

void PromotionKit::draw()
{
    drawing->run([this] { return makePictures(); },
                 [this](const QList<PromotionPicture> &pictures) { take(pictures); });
}

void PromotionKit::take(const QList<PromotionPicture> &pictures)
{
    // The exchange returns the old list, so isFirst holds only when there were no pictures before.
    // A later drawing, such as one with a new watermark, therefore asks for no text.
    const bool isFirst = std::exchange(m_pictures, pictures).isEmpty();
    emit changed();
    // Whoever gets no pictures pays for no text.
    if (isFirst && !hasCopy())
        shared<PromoCopies>().write(m_artwork);
}

QCoro::Task<QList<PromotionPicture>> PromotionKit::makePictures()
{
    const QPointer self(this);
    // The source stays for later drawings, so a new watermark neither fetches the pattern again
    // nor asks for payment again.
    if (!m_source) {
        // The last argument lets the fetch find out whether this page still exists.
        const PatternDocument pattern = co_await shared<PromotionPattern>().fetch(
            m_artwork, m_origin.value<PatternOrigin>(), [self] { return !self.isNull(); });
        const auto source = co_await inBackground([pattern] { return exportSourceOf(pattern); });
        if (!source)
            throw Failure("a work to promote is empty", "promoKitNoPattern");
        // Nothing between the two waits above touches the page, so one look before m_source is
        // written is enough.
        if (!self)
            co_return {};
        m_source = source;
    }
    const auto &language = shared<LanguageController>();
    const QString title = m_artwork.title.trimmed();
    const QVariantMap name{{"name", title.isEmpty() ? language.translate("promoKitUnnamed") : title}};
    const PromotionTitles titles{language.translate("promoKitSheetTitle", name),
                                 language.translate("promoKitMirroredSheetTitle", name)};
    SheetDecoration decoration = decorationFor(m_sheet, language);
    if (m_sheet.watermarkType == BlueprintWatermarkType::custom)
        decoration.avatar = co_await shared<Watermark>().loadAvatar(m_sheet);
    // Loading the avatar may have outlasted the page, and m_source is read next.
    if (!self)
        co_return {};
    // The worker gets copies of the source, the decoration and the titles, so it needs nothing of
    // the page while it draws.
    co_return co_await inBackground(
        [source = *m_source, decoration, titles] { return drawPromotionPictures(source, decoration, titles); });
}

// Lays the given fields over the present settings and stores the result before it draws. It has
// its own ending instead of calling draw(), because the user is to be told once the new pictures
// are there.
void PromotionKit::changeWatermark(const QJsonObject &settings)
{
    m_sheet = withFields(m_sheet, settings);
    shared<Watermark>().store(m_sheet);
    emit changed();
    drawing->run([this] { return makePictures(); },
                 [this](const QList<PromotionPicture> &pictures) {
                     take(pictures);
                     tell("promoKitWatermarkUpdated");
                 });
}

// The picture is an index from 0 to 2 and must exist in m_pictures, as it is not checked here.
// While another saving runs, the call does nothing.
void PromotionKit::save(int picture)
{
    if (saving->isRunning())
        return;
    saving->runFor(
        picture,
        [=, this] {
            return shared<PlatformFileIo>().saveBytes(m_pictures[picture].png, "png",
                                                      timestampedFileName(pictureNames()[picture].file));
        },
        [this](const SaveResult &result) { showSavedFile(shared<Layers>(), "promoKitSaved", result); });
}

// Shares the action with save(), so a single picture and the whole set are not saved at once. Its
// subject is "all" instead of an index.
void PromotionKit::saveAll()
{
    if (!saving->isRunning())
        saving->runFor("all", [this] { return savePictures(); });
}

/// Into a folder. Tells which of them are there.
static QList<bool> writePictures(const QList<PromotionPicture> &pictures, const QString &folder)
{
    QList<bool> isSaved;
    // A picture that cannot be written does not stop the others. The result has one entry for each
    // picture, in the same order.
    for (int i = 0; i < pictures.size(); ++i) {
        const QString name = timestampedFileName(pictureNames()[i].file) + ".png";
        isSaved += replaceFile(QDir(folder).filePath(name), pictures[i].png);
    }
    return isSaved;
}

// With {true, false, true}, the first and third labels are told as saved and the second as lost.
// If none is saved, this throws, so the failure reaches whoever runs the action.
static void tellSaved(Layers &layers, const QList<bool> &isSaved, const QString &folder)
{
    const LanguageController &language = layers.language();
    QStringList saved;
    QStringList lost;
    for (int i = 0; i < isSaved.size(); ++i)
        (isSaved[i] ? saved : lost) += language.translate(pictureNames()[i].labelKey);
    if (saved.isEmpty())
        throw Failure("no picture of a work could be saved", "fileNotSaved");
    if (lost.isEmpty())
        showSavedFile(layers, "promoKitSavedAllSuccess", {.saved = true, .folder = folder});
    else
        layers.tellFailure(
            language.translate("promoKitSavedSome", {{"saved", saved.join(", ")}, {"lost", lost.join(", ")}}));
}

QCoro::Task<> PromotionKit::savePictures()
{
    const QPointer self(this);
    Layers &layers = shared<Layers>();
    PlatformFileIo &files = shared<PlatformFileIo>();
    // A copy, so that a drawing that ends while the dialog is open does not change what is
    // written.
    const QList<PromotionPicture> pictures = m_pictures;
    const QString usualFolder = co_await files.readExportDirectory();
    if (!self)
        co_return;
    const QString folder =
        co_await shared<FileDialogs>().openFolder(layers.language().translate("promoKitSaveAll"), usualFolder);
    if (!self)
        co_return;
    // Without a folder nothing is written, and the export directory stays as it was.
    if (folder.isEmpty()) {
        tell("imagePreviewSaveFailedOrCancelled");
        co_return;
    }
    // Remembered before the writing, so the choice holds even if a picture fails.
    files.storeExportDirectory(folder);
    const QList<bool> isSaved = co_await inBackground([=] { return writePictures(pictures, folder); });
    if (self)
        tellSaved(layers, isSaved, folder);
}

void PromotionKit::rewrite()
{
    // The question runs as its own action, apart from drawing and saving. After a yes, the shared
    // PromoCopies does the writing, so closing the page does not end it.
    m_asking->run([this] { return shared<PromotionKits>().agreesToWriting("promoKitRegenerateCopy"); },
                  [this](bool isWanted) {
                      if (isWanted)
                          shared<PromoCopies>().write(m_artwork);
                  });
}
