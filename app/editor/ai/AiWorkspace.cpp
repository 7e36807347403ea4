/*
 * Turns what the user has set into a request to the AI, follows its run and holds the picture
 * until it is placed or dropped. start() leads to begin(), which waits for mayBegin(), has wish()
 * build the request, lets m_run make the picture and passes it to takePicture(). A picture from
 * the history comes in through takePending() instead. classBegin() creates the run, and
 * componentComplete() needs the document, the words and the reference to be set. After a wait, the
 * coroutines check a QPointer to this object before they use its members.
 */
#include "AiWorkspace.h"

#include "account/signin/LoginPrompt.h"
#include "ai/jobs/AiFailures.h"
#include "ai/prompts/AiPrompts.h"
#include "ai/results/PendingPicture.h"
#include "ai/results/ResultBeads.h"
#include "canvas/tools/ToolBox.h"
#include "components/files/PickedImage.h"
#include "components/layers/FailureToast.h"
#include "components/layers/Layers.h"
#include "components/navigation/Router.h"
#include "components/texts/LanguageController.h"
#include "conversion/picture/PictureReader.h"
#include "core/failure/TextKey.h"
#include "core/json/JsonText.h"
#include "core/tasks/InBackground.h"
#include "editor/ai/AiSettings.h"
#include "editor/ai/KeptCells.h"
#include "editor/placing/PatternPlacer.h"

#include <QGuiApplication>

void AiWorkspace::classBegin()
{
    PageObject::classBegin();
    AiJobs &jobs = shared<AiJobs>();
    // progress() dereferences m_run, and bindings can read it before the component is complete, so
    // the run has to exist this early.
    m_run = std::make_unique<AiRun>(jobs);
    // Qt calls slots in the order of their connection, so the place of the job is up to date when
    // others hear of the change.
    connect(m_run.get(), &AiRun::changed, this, &AiWorkspace::followDocument);
    connect(m_run.get(), &AiRun::changed, this, &AiWorkspace::changed);
    connect(&jobs, &AiJobs::userChanged, this, &AiWorkspace::forgetResult);
}

void AiWorkspace::componentComplete()
{
    // The three objects have to be set by now. The connections are made once, to the objects that
    // are set at this moment.
    connect(m_document, &OpenDocument::changed, this, &AiWorkspace::followDocument);
    connect(&drawing(), &Drawing::layersChanged, this, &AiWorkspace::layersChanged);
    connect(&drawing(), &Drawing::sizeChanged, this, &AiWorkspace::selectionChanged);
    connect(&drawing(), &Drawing::sizeChanged, this, &AiWorkspace::followSize);
    connect(&drawing().selection(), &CanvasSelection::changed, this, &AiWorkspace::selectionChanged);
    // refusal() depends on the selection but is announced by changed(), so the one signal has to
    // set off the other.
    connect(this, &AiWorkspace::selectionChanged, this, &AiWorkspace::changed);
    connect(m_reference, &AiReference::changed, this, &AiWorkspace::changed);
    connect(m_words, &AiWords::improved, this, &AiWorkspace::start);
}

QVariantList AiWorkspace::layers() const
{
    QVariantList layers;
    // drawing() dereferences m_document, so without a document the loop runs over an empty list.
    for (const EditorLayer &layer : m_document ? drawing().layers() : QList<EditorLayer>())
        layers += QVariantMap{{"value", layer.id}, {"label", layer.name}};
    return layers;
}

QRect AiWorkspace::selection() const
{
    if (!m_document)
        return {};
    const QRect chosen = drawing().selection().chosenArea();
    // Without a chosen area the bounds of the drawing stand in, if it has some. The result is
    // clipped: on an area of 50×50 from the origin, a choice of 20×20 at (40, 40) leaves 10×10.
    return (chosen.isEmpty() ? drawing().bounds().value_or(QRect()) : chosen) & drawing().area();
}

/// What the AI draws when it is to fill some cells.
static QRect drawnRegion(const QRect &wanted, QSize canvas)
{
    return evenRegion(growRegionToMinimum(wanted, canvas), canvas);
}

QRect AiWorkspace::region() const
{
    if (!m_document)
        return {};
    // With nothing selected, the whole canvas is the region.
    return drawnRegion(selection().isEmpty() ? drawing().area() : selection(), drawing().size());
}

QString AiWorkspace::progress() const
{
    const AiRun::Phase phase = m_run->phase();
    if (phase == AiRun::Idle)
        return {};
    const LanguageController &language = shared<LanguageController>();
    if (phase == AiRun::Preparing)
        return language.translate(m_preparingKey);
    const bool isWaiting = phase == AiRun::Submitting || phase == AiRun::Pending;
    const QString state = language.translate(isWaiting ? "voziruroJobStatusPending" : m_drawingKey);
    // m_target is empty until the request has found its place, and stays so when a whole canvas is
    // converted or changed.
    return m_target.isEmpty() ? state : state + " · " + m_target;
}

void AiWorkspace::followDocument()
{
    const std::optional<VoziruroJob> &job = m_run->job();
    // takePicture() gives a result its region only if the place names the id of this document. If
    // the document goes from id "a" to "b" while the AI draws, the place must follow, or the
    // picture would come back without its region. This also runs when the run changes, as the job
    // may become known after the new id.
    std::optional<AiPlace> place = job && m_document ? shared<AiJobs>().placeOf(job->jobId) : std::nullopt;
    if (!place || place->documentId == m_document->id())
        return;
    place->documentId = m_document->id();
    shared<AiJobs>().setPlace(job->jobId, *place);
}

// One short side is enough: of a canvas of 100×10, the 10 is compared.
static bool isTooSmall(QSize canvas) { return std::min(canvas.width(), canvas.height()) < shortestAiSide; }

QString AiWorkspace::refusal() const
{
    if (!m_document)
        return {};
    const QSize canvas = drawing().size();
    if (m_mode == "generate") {
        if (isTooSmall(canvas))
            return checkGenerateRegion(drawing().area());
        const bool isPlaced = m_reference->isChosen() || !selection().isEmpty(); // else the words tell where
        return isPlaced ? checkGenerateRegion(evenRegion(growRegionToMinimum(region(), canvas), canvas)) : QString();
    }
    // The plan is made just for the Failure that it may throw, whose key is the answer. Layers are
    // not looked at here; a missing or empty one is found in change().
    try {
        plannedChange();
        return {};
    } catch (const Failure &failure) {
        return failure.textKey();
    }
}

void AiWorkspace::followSize()
{
    ToolBox &tools = shared<ToolBox>();
    // Size changes of a document that is not ready are ignored, and so are those under another
    // tool, as there is nothing to leave then.
    if (m_document->state() != OpenDocument::Ready || tools.settings().tool != DrawingTool::ai
        || !isTooSmall(drawing().size()))
        return;
    tools.setTool(DrawingTool::pen);
    tell("voziruroCanvasTooSmallExit", {{"side", shortestAiSide}});
}

// What the user wants -------------------------------------------------------------------------------------------------

void AiWorkspace::start()
{
    if (m_isResultNew)
        showResult(); // before he pays for another one
    else
        runAlone(begin());
}

QCoro::Task<> AiWorkspace::begin()
{
    const QPointer self(this);
    // Fetched outside the try block, because the handlers need them even when this object is gone.
    Layers &layers = shared<Layers>();
    Router &router = shared<Router>();
    try {
        if (!co_await mayBegin() || !self)
            co_return;
        // wish() fills this through a reference with what is known before the AI draws. It lives
        // in the frame of this coroutine, so it lasts through the waits until takePicture() gets
        // it.
        AiResult result;
        const std::optional<AiPicture> picture = co_await m_run->make(wish(result));
        if (self && picture)
            co_await takePicture(*picture, result);
    } catch (const AiPictureLater &failure) {
        // lateTextKey() reads members, so the general text stays when this object is gone.
        const bool isLate = self && failure.textKey() == "voziruroJobTimeout";
        tellAiFailure(layers, router, isLate ? AiPictureLater(lateTextKey()) : failure);
    } catch (const Failure &failure) {
        tellAiFailure(layers, router, failure);
    }
}

// Words and photos have texts of their own. For a change, the label of the work is put into a
// common text: an edit brings in the translation of "voziruroBusyEdit".
QString AiWorkspace::lateTextKey() const
{
    if (m_drawingKey == "voziruroJobStatusRunning")
        return "voziruroJobTimeout";
    if (m_drawingKey == "voziruroStatusConverting")
        return "voziruroConvertTimeout";
    return textKeyWith("voziruroTimeoutWithLabel", {{"label", shared<LanguageController>().translate(m_drawingKey)}});
}

QCoro::Task<bool> AiWorkspace::mayBegin()
{
    const QPointer self(this);
    // An edit needs words, and a new picture needs words or a photo; the other modes need neither.
    // areThere() also tells the user what is missing, so this is more than a silent test.
    const auto knowsWish = [this] {
        if (m_mode == "edit")
            return m_words->areThere("voziruroNeedEditDescription");
        return m_mode != "generate" || m_reference->isChosen() || m_words->areThere("voziruroNeedDescription");
    };
    if (!knowsWish())
        co_return false;
    // Asked before the login, so that nobody signs in just to hear that a picture is still under
    // way.
    if (m_run->isRunning()) {
        emit stopWanted();
        co_return false;
    }
    const QString reason = shared<LanguageController>().translate("voziruroLoginBody");
    if (!co_await shared<LoginPrompt>().loginPrompt(reason, LoginPrompt::GuestsToo, "voziruroLoginTitle") || !self)
        co_return false;
    if (!co_await shared<PatternPlacer>().ensurePalette(&drawing()) || !self)
        co_return false;
    co_return knowsWish(); // what another user had wished is gone
}

// This is a plain function, not a coroutine: a refusal is thrown at the call in begin(), before
// m_run gets a task. The same holds for what conversion() and change() throw before their
// background work. description() is a coroutine, so its failures arrive through its task.
QCoro::Task<AiRequest> AiWorkspace::wish(AiResult &result)
{
    if (const QString reason = refusal(); !reason.isEmpty()) // before anything is paid
        throw Failure("the AI cannot do this here", reason);
    // Else progress() would name the place of the picture before.
    m_target.clear();
    m_preparingKey = "voziruroPhaseProcessing";
    if (m_mode != "generate")
        return change(result);
    if (m_reference->isChosen())
        return conversion();
    m_preparingKey = "voziruroPhaseParsing";
    m_drawingKey = "voziruroJobStatusRunning";
    return description(shared<PatternPlacer>().paletteFor(drawing()));
}

QRect AiWorkspace::regionFor(const QRect &wanted)
{
    const QRect region = drawnRegion(wanted, drawing().size());
    // The check is for the grown region, as that is what the AI gets, not for what was wanted.
    if (const QString refusal = checkGenerateRegion(region); !refusal.isEmpty())
        throw Failure("the AI cannot fill this region", refusal);
    return region;
}

QCoro::Task<AiRequest> AiWorkspace::description(QList<PixelColor> palette)
{
    const QPointer self(this);
    // Words, selection, canvas size and settings are copied before the wait, so the request fits
    // what was set at the start even if the user changes something meanwhile.
    const QString words = m_words->text();
    const QRect selected = selection();
    const QSize canvas = drawing().size();
    const VoziruroSettings settings = shared<AiSettings>().present();
    const PromptIntent intent = co_await shared<AiPrompts>().parseIntent(words, canvas);
    if (!self)
        throw Failure("the editor has closed");
    // A side that the words name is raised to the shortest one if need be. A side of 0 means that
    // none was named: a canvas of 40 cells then gives 40, or longestAiSide if that is less.
    const auto side = [](int wanted, int room) {
        return wanted > 0 ? std::max(wanted, shortestAiSide) : std::min(room, longestAiSide);
    };
    const QSize size(side(intent.width, canvas.width()), side(intent.height, canvas.height()));
    // A selection wins over both the size and the anchor that were read from the words.
    const QRect target = regionFor(selected.isEmpty() ? placeAtAnchor(intent.anchor, size, canvas) : selected);
    m_target = regionSummary(shared<LanguageController>(), target, selected.isEmpty() ? intent.anchor : QString());
    // Comes after regionFor(), so that a description whose region is refused does not get into the
    // history.
    m_words->record(words, intent.promptEn, target.size());
    TextToPixel picture = wantedPicture(intent, settings, target.size());
    picture.colors = palette;
    AiRequest request = requestFor(picture);
    // The settings are part of the wish, so the same words under other settings make another one.
    request.wish = words + writeJson(writeRecord(settings));
    request.place = AiPlace{.documentId = m_document->id(), .region = target};
    co_return request;
}

QCoro::Task<AiRequest> AiWorkspace::conversion()
{
    m_drawingKey = "voziruroStatusConverting";
    const QRect target = regionFor(region());
    if (!selection().isEmpty())
        m_target = regionSummary(shared<LanguageController>(), target);
    const VoziruroSettings &settings = shared<AiSettings>().present();
    // The strength is rounded, not cut off: 49.6 becomes 50.
    ImageToPixel wanted{.size = target.size(),
                        .textGuidanceScale = settings.imageGuidanceScale,
                        .initImageStrength = int(std::lround(settings.initImageStrength))};
    const AiPlace place{.documentId = m_document->id(), .region = target};
    // The task gets copies of the size, the place and the photo, so it does not touch this object
    // from another thread.
    return inBackground([wanted, place, photo = m_reference->image()]() mutable {
        // The photo was cut to the region of its time; the selection may have changed since, so it
        // is cut again to the present shape.
        const QImage image = cutToShape(photo, wanted.size);
        wanted.imageSize = image.size();
        wanted.image = encodePickedImage(image);
        AiRequest request = requestFor(wanted);
        request.place = place;
        return request;
    });
}

QList<EditorLayer> AiWorkspace::sources() const
{
    QList<EditorLayer> layers;
    // The layers are returned as copies, so background work can read them while the user goes on
    // drawing.
    if (m_sourceLayerId.isEmpty()) {
        for (const EditorLayer *layer : layersToCompose(drawing().layers()))
            layers += *layer;
    } else if (const EditorLayer *source = drawing().findLayer(m_sourceLayerId)) {
        layers += *source;
    } else {
        throw Failure("the layer is gone", "voziruroLayerNotFound");
    }
    return layers;
}

CanvasChange AiWorkspace::plannedChange() const
{
    const QSize canvas = drawing().size();
    // An edit with a selection is planned as "inpaint" for those cells alone. Without one, the
    // plan is for the canvas under the mode itself.
    return redrawsSelection() ? planChange("inpaint", canvas, selection()) : planChange(m_mode, canvas);
}

QCoro::Task<AiRequest> AiWorkspace::change(AiResult &result)
{
    static const QHash<QString, QString> texts{{"edit", "voziruroBusyEdit"},
                                               {"inpaint", "voziruroBusyInpaint"},
                                               {"remove_background", "voziruroBusyRemoveBg"},
                                               {"reduce_colors", "voziruroBusyReduceColors"},
                                               {"correct", "voziruroBusyCorrect"}};
    const bool isInSelection = redrawsSelection();
    // The action can differ from m_mode, and the text for the progress follows the action. The
    // tests for the description and the colours below go by m_mode, so an inpainted selection gets
    // its words too.
    PixelTransform wanted{.action = isInSelection ? "inpaint" : m_mode};
    m_drawingKey = texts[wanted.action];
    const CanvasChange change = plannedChange();
    if (m_mode == "edit")
        wanted.description = m_words->text();
    if (m_mode == "reduce_colors")
        wanted.numColors = result.mostColors = m_colorCount;
    wanted.size = change.sent.size();
    const QList<EditorLayer> layers = sources();
    AiPlace place{m_document->id(), change.region, change.cut()};
    // A redrawn selection does not stand for whole layers, so neither the result nor the place
    // names some then.
    if (!isInSelection) {
        result.sources = layers;
        for (const EditorLayer &layer : layers)
            place.layerIds += layer.id;
    }
    // Chosen here because the task below must not read m_sourceLayerId. The pointer is to a
    // literal, which lasts as long as the program.
    const char *const emptyKey = m_sourceLayerId.isEmpty() ? "voziruroCanvasEmpty" : "voziruroLayerEmpty";
    // Uses copied locals only. Naming a member in here would capture this object and read it on
    // another thread.
    return inBackground([=, canvas = drawing().area()]() mutable {
        const QImage picture = pictureForAi(layers, canvas).copy(change.sent);
        // A picture equals this one if it is transparent throughout. It is refused before a
        // request is made of it.
        QImage blank(picture.size(), picture.format());
        blank.fill(Qt::transparent);
        if (picture == blank)
            throw Failure("there is nothing to change", emptyKey);
        wanted.image = encodePickedImage(picture);
        if (isInSelection)
            wanted.mask = buildRegionMask(change.cut(), change.sent.size());
        // Notes how the layers look now, so that layersAt() can tell later whether somebody has
        // changed them.
        if (!place.layerIds.isEmpty())
            place.layersLook = lookOf(layers, canvas);
        AiRequest request = requestFor(wanted);
        request.place = place;
        return request;
    });
}

// What comes of it ----------------------------------------------------------------------------------------------------

/// The AI may draw each cell with several pixels, if the job tells how many columns there are.
static QByteArray cutOut(const QByteArray &picture, const QRect &cut, int columns)
{
    // A picture 128 pixels wide for 32 columns has 4 pixels to a cell, so a cut of 10×8 at (2, 3)
    // is taken as 40×32 at (8, 12). Without a number of columns, a pixel counts as a cell.
    const int scale = columns > 0 ? std::max(pictureSize(picture).width() / columns, 1) : 1;
    return cropImageToBox(picture, {cut.topLeft() * scale, cut.size() * scale});
}

/// The layers that a picture from the history shows anew, if nobody has changed them since.
static QList<EditorLayer> layersAt(const AiPlace &place, QList<EditorLayer> layers, const QRect &canvas)
{
    // One look covers the layers together, so a change to one of them gives an empty list for all.
    layers.removeIf([&](const EditorLayer &layer) { return !place.layerIds.contains(layer.id); });
    return !layers.isEmpty() && lookOf(layers, canvas) == place.layersLook ? layers : QList<EditorLayer>();
}

QCoro::Task<> AiWorkspace::takePicture(AiPicture picture, AiResult result)
{
    const QPointer self(this);
    result.picture = picture.png;
    result.size = picture.job.size();
    if (const std::optional<AiPlace> &place = picture.place) {
        if (!place->cut.isEmpty()) {
            const auto cut = [=] { return cutOut(picture.png, place->cut, picture.job.width); };
            result.picture = co_await inBackground(cut);
            // In cells, even if the picture has several pixels for each.
            result.size = place->cut.size();
        }
        // In another document the picture is kept without a region, as the cells would mean
        // nothing there.
        if (self && place->documentId == m_document->id() && !place->region.isEmpty()) {
            result.region = place->region;
            const auto find = [place = *place, layers = drawing().layers(), canvas = drawing().area()] {
                return layersAt(place, layers, canvas);
            };
            // change() has set the sources already when it redrew whole layers. For a picture from
            // the history they are sought by their ids and their look.
            if (result.sources.isEmpty())
                result.sources = co_await inBackground(find);
        }
    }
    if (!self)
        co_return;
    m_result = result;
    m_isResultNew = true;
    // isUserDrawing() counts from here, so strokes from before the result do not delay it.
    m_lastRevision = drawing().revision();
    emit changed();
}

void AiWorkspace::takePending()
{
    // takePicture() takes both arguments by value, so it can go on after this local picture is
    // gone. The empty result is filled from the place alone.
    if (const std::optional<AiPicture> picture = shared<PendingPicture>().take())
        runTelling(shared<Layers>(), takePicture(*picture, {}));
}

void AiWorkspace::showResult()
{
    // The result counts as seen from now on, so the next start() begins a new picture instead of
    // showing this one again.
    m_isResultNew = false;
    emit changed();
    emit resultWanted();
}

void AiWorkspace::forgetResult()
{
    m_result = {};
    m_isResultNew = false;
    emit changed();
}

bool AiWorkspace::isUserDrawing()
{
    // With 7 noted and the drawing at 9, this is true and notes 9; the next call finds 9 twice and
    // gives false. It stands before the other tests so that the revision is noted in each call,
    // even while a mouse button is down.
    const bool hasDrawn = std::exchange(m_lastRevision, drawing().revision()) != drawing().revision();
    return hasDrawn || drawing().isInStep() || QGuiApplication::mouseButtons() != Qt::NoButton;
}
