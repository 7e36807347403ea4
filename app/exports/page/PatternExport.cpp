/*
 * Leads a pattern from opening through choices and previews to a saved file. Changed options are
 * stored, announced and followed by a short pause, after which draw() renders a plan in the
 * background. Saving makes a plan of its own and so need not wait for the preview. A plan is a
 * copy, which keeps the background work away from this object's members. Coroutines that go on
 * with the object after a wait first ask a QPointer whether it still exists.
 */
#include "PatternExport.h"

#include "api/telemetry/BehaviorLog.h"
#include "components/files/PlatformFileIo.h"
#include "components/fonts/PixelFonts.h"
#include "components/layers/Layers.h"
#include "components/layers/dialogs/BackupLocation.h"
#include "components/texts/LanguageController.h"
#include "core/failure/Failure.h"
#include "core/files/FileNames.h"
#include "core/settings/StoredOptions.h"
#include "core/tasks/InBackground.h"
#include "core/tasks/RunAlone.h"
#include "exports/watermark/Watermark.h"

#include <QJsonDocument>
#include <QPointer>

PatternExport::PatternExport(QObject *parent)
    : PersonalObject(parent)
{
    m_pause.setSingleShot(true);
    connect(&m_pause, &QTimer::timeout, this, [this] { runAlone(draw()); });
    connect(&m_film, &PreviewFilm::changed, this, &PatternExport::previewChanged);
}

QVariantList PatternExport::kinds() const
{
    QVariantList kinds;
    for (const ExportKind &kind : m_group.kinds)
        kinds += QVariantMap{{"id", kind.id}, {"label", kind.labelKey}};
    return kinds;
}

void PatternExport::open(const QVariant &document, const QString &group)
{
    m_document = document.value<PatternDocument>();
    // readSource keeps a source that is there, so that of the former document has to go.
    m_source.reset();
    m_group = exportGroup(group);
    // One entry for each kind in the same order, since m_current is the index into both lists.
    // They must stand before readChoices, which writes into them.
    m_options.clear();
    for (const ExportKind &kind : m_group.kinds) {
        m_options += ExportOptions();
        m_options.last().pixelSize = kind.usualPixelSize;
    }
    m_current = 0;
    readChoices();
    emit opened();
    emit changed();
    drawSoon(0);
    if (kind().sort == ExportKind::blueprint) {
        // A font can be found by its id only once the list is there, so a change of the list tries
        // again.
        connect(shared<PixelFonts>().list(), &LoadedValue::changed, this, [this] { runAlone(loadFont()); });
        runAlone(loadFont());
        runAlone(loadAvatar());
    }
}

void PatternExport::forgetUser()
{
    shared<Watermark>().readInto(m_sheet);
    emit changed();
    // The redraw comes from loadAvatar, once it has the picture.
    runAlone(loadAvatar());
}

static QString preferenceOf(const ExportKind &kind) { return "export2." + kind.id; }

/// The title that the user gave the sheet of one pattern. Everything else holds for the next pattern, too.
static QString titlePreference(const PatternDocument &document) { return "export2.blueprint.title." + document.id; }

void PatternExport::readChoices()
{
    for (int i = 0; i < m_group.kinds.size(); ++i) {
        const ExportKind &kind = m_group.kinds[i];
        // A missing or unreadable preference ends as an empty object, not as an error.
        const QByteArray text = shared<Preferences>().text(preferenceOf(kind)).value_or(QString()).toUtf8();
        const QJsonObject json = QJsonDocument::fromJson(text).object();
        // Caught for each kind by itself, so that a bad value in one does not keep the others from
        // being read.
        try {
            if (kind.sort == ExportKind::blueprint)
                readSheetSettings(json, m_sheet);
            else
                readOptions(kind, json, m_options[i]);
        } catch (const RecordError &error) {
            qInfo("Some options of an export are not as they were: %s", error.what());
        }
    }
    // Set after the stored settings of the sheet, so that the title of this very pattern wins over
    // what they hold.
    m_sheet.titleText = shared<Preferences>().text(titlePreference(m_document)).value_or(QString());
    shared<Watermark>().readInto(m_sheet);
}

void PatternExport::storeChoices()
{
    const QJsonObject json =
        kind().sort == ExportKind::blueprint ? writeSheetSettings(m_sheet) : writeOptions(kind(), options());
    shared<Preferences>().store(preferenceOf(kind()), QString(QJsonDocument(json).toJson(QJsonDocument::Compact)));
}

void PatternExport::choose(int kind)
{
    // Choosing the present kind again does nothing. The number must be an index into the group's
    // kinds, since kind() and options() look it up there.
    if (std::exchange(m_current, kind) == kind)
        return;
    emit changed();
    drawSoon(0);
}

/// Several changes in a row make one new preview.
static constexpr int pauseAfterChange = 180;

void PatternExport::change(const QJsonObject &options)
{
    m_options[m_current] = withFields(m_options[m_current], options);
    storeChoices();
    emit changed();
    drawSoon(pauseAfterChange);
}

void PatternExport::changeSheet(const QJsonObject &settings)
{
    // The exchange hands back the former settings, of which only the font id is kept, to load a
    // font only when another was chosen.
    const auto font = std::exchange(m_sheet, withFields(m_sheet, settings)).fontId;
    storeChoices();
    if (settings.contains("titleText"))
        shared<Preferences>().store(titlePreference(m_document), m_sheet.titleText);
    emit changed();
    drawSoon(pauseAfterChange);
    if (m_sheet.fontId != font)
        runAlone(loadFont());
}

void PatternExport::changeWatermark(const QJsonObject &settings)
{
    // Comes first, so that m_sheet has the new values when the Watermark stores them.
    changeSheet(settings);
    shared<Watermark>().store(m_sheet);
    runAlone(loadAvatar());
}

std::optional<PixelFont> PatternExport::font() const
{
    // Before the list has arrived it is empty here, so the result is the same as for an id that is
    // not offered.
    const QVariantList offered = shared<PixelFonts>().list()->value().toList();
    for (const QVariant &font : offered) {
        if (m_sheet.fontId == font.value<PixelFont>().id)
            return font.value<PixelFont>();
    }
    return std::nullopt;
}

QCoro::Task<> PatternExport::loadFont()
{
    // Until the new font is there, sheets are drawn without a family and not in the former one.
    m_fontFamily.clear();
    emit changed();
    const QPointer self(this);
    const auto wanted = font();
    // The font may have been changed during the wait; then this result is dropped. The object must
    // be checked before font(), which reads its members.
    if (!wanted || !co_await shared<PixelFonts>().load(*wanted) || !self || font() != wanted)
        co_return;
    m_fontFamily = shared<PixelFonts>().familyOf(*wanted);
    drawSoon(0);
}

QCoro::Task<> PatternExport::loadAvatar()
{
    const QPointer self(this);
    const BlueprintExportSettings wanted = m_sheet;
    const QImage avatar = co_await shared<Watermark>().loadAvatar(wanted);
    // Only the two places an avatar can come from are compared, so a new title during the wait
    // does not discard the picture.
    if (!self || wanted.customWatermarkAvatarPath != m_sheet.customWatermarkAvatarPath
        || wanted.customWatermarkAvatarUrl != m_sheet.customWatermarkAvatarUrl)
        co_return;
    m_avatar = avatar;
    drawSoon(0);
}

// Starting a running timer begins its wait anew: changes at 0, 100 and 200 ms make one drawing at
// 380 ms. A call with 0 cuts a longer wait short.
void PatternExport::drawSoon(int milliseconds) { m_pause.start(milliseconds); }

ExportPlan PatternExport::plan() const
{
    SheetDecoration decoration = decorationFor(m_sheet, shared<LanguageController>());
    decoration.fontFamily = m_fontFamily;
    decoration.avatar = m_avatar;
    return {kind(), options(), decoration, m_document, m_source};
}

QCoro::Task<> PatternExport::draw()
{
    // A call during a drawing only raises the number, and the loop below sees it. If requests 2
    // and 3 come while 1 is drawn, one more round follows with 3, and 2 is skipped.
    ++m_wanted;
    if (m_isDrawing)
        co_return;
    const QPointer self(this);
    m_isDrawing = true;
    emit previewChanged();
    for (int drawn = 0; drawn != m_wanted;) {
        drawn = m_wanted;
        // The plan is copied here, before the background work begins. readSource fills only that
        // copy, so the source is handed back along with the film.
        const auto render = [plan = plan()]() mutable {
            plan.readSource();
            return std::pair(plan.preview(), plan.source);
        };
        const auto [film, source] = co_await inBackground(render);
        if (!self)
            co_return;
        m_source = source;
        // No picture and a null picture both count as failure.
        m_hasFailed = film.isEmpty() || film.first().image.isNull();
        m_film.show(film);
    }
    m_isDrawing = false;
    emit previewChanged();
}

void PatternExport::save()
{
    saving->run([this] { return saveFile(); });
}

void PatternExport::cancelSaving()
{
    // Null until a file is first made. The destructor calls this too, so that work which outlives
    // the page can stop.
    if (m_isCanceled)
        *m_isCanceled = true;
}

void PatternExport::showProgress(double progress)
{
    m_progress = progress;
    emit progressed();
}

QCoro::Task<QByteArray> PatternExport::makeFile()
{
    const QPointer self(this);
    // A new flag for each file, so that canceling one does not stop the next. The background work
    // shares its ownership and can read it after this object is gone.
    const auto isCanceled = std::make_shared<std::atomic_bool>(false);
    m_isCanceled = isCanceled;
    const auto report = [self](double fraction) {
        const auto show = [self, fraction] {
            if (self)
                self->showProgress(fraction);
        };
        // The report comes from the background. Queued to the application object, it reaches the
        // main thread, and only there is the page checked and touched.
        QMetaObject::invokeMethod(QCoreApplication::instance(), show, Qt::QueuedConnection);
    };
    const Progress progress{report, [isCanceled] { return isCanceled->load(); }};
    const auto make = [plan = plan(), progress]() mutable {
        plan.readSource(); // the user may be quicker than the preview
        return plan.file(progress);
    };
    co_return co_await inBackground(make);
}

QCoro::Task<> PatternExport::saveFile()
{
    const QPointer self(this);
    SaveResult result;
    showProgress(0);
    try {
        const QByteArray bytes = co_await makeFile();
        if (!self)
            co_return;
        // This failure is not caught below and passes on to the saving action; only canceling ends
        // quietly.
        if (bytes.isEmpty())
            throw Failure("a pattern became no file", "exportImageGenerateFailed");
        // A pattern "My cat" from the page "image" gives "My_cat_image_" and the milliseconds; the
        // extension is passed separately.
        const QString name = timestampedFileName(sanitizeExportFileName(m_document.name) + '_' + m_group.tag);
        result = co_await shared<PlatformFileIo>().saveBytes(bytes, kind().extension(), name);
    } catch (const Canceled &) {
    }
    // Asked again, because the page may have closed while the file was being saved.
    if (!self)
        co_return;
    if (result.saved)
        shared<BehaviorLog>().logUserBehavior("导出作品", QString("%1 (%2)").arg(m_document.name, m_group.tag));
    showSavedFile(shared<Layers>(), "imagePreviewSaveSuccess", result);
}
