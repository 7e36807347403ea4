/*
 * Shows a pattern from a task, an artwork, a given document or the library, and keeps the chosen
 * colour and the place on the board. Each way of opening wraps its fetching in a Source for
 * show(), which awaits it and then replaces m_shown; openLibrary() first goes through
 * followLibrary() to find out which document it shall be. Colour and guides live in the settings
 * of m_display, the crosshair and sight in m_place, which is stored after a pause. classBegin()
 * has to run before anything else, since it creates m_display.
 */
#include "BeadViewer.h"

#include "account/signin/LoginPrompt.h"
#include "api/artworks/Artworks.h"
#include "community/artworks/ArtworkImport.h"
#include "community/artworks/ArtworkPrices.h"
#include "components/layers/FailureToast.h"
#include "components/layers/Layers.h"
#include "components/navigation/StillHere.h"
#include "components/texts/LanguageController.h"
#include "core/failure/TextKey.h"
#include "core/settings/Preferences.h"
#include "core/tasks/InBackground.h"
#include "library/actions/LibraryActions.h"
#include "patterns/colors/ColorUsage.h"
#include "patterns/rendering/FramePicture.h"
#include "store/documents/DocumentLibrary.h"
#include "store/documents/DocumentList.h"
#include "tasks/records/BeadTask.h"
#include "tasks/records/BeadTasks.h"

void BeadViewer::classBegin()
{
    PageObject::classBegin();
    m_display = new ViewerDisplay(shared<Preferences>(), this);
    connect(m_display, &ViewerDisplay::changed, this, &BeadViewer::selectedChanged);
    m_pause.setSingleShot(true);
    // Each start() begins the pause anew: moves at 0, 100 and 200 ms lead to one storing, at 500
    // ms.
    m_pause.setInterval(300);
    connect(&m_pause, &QTimer::timeout, this, &BeadViewer::storePlace);
}

BeadViewer::~BeadViewer()
{
    // A running timer means that the last move is not stored yet.
    if (m_pause.isActive())
        storePlace();
}

void BeadViewer::setState(State state, const QString &failure)
{
    m_state = state;
    m_failure = failure;
    emit changed();
}

// Takes the source by value, because the captures of a lambda must live as long as the coroutine
// it started, while m_source may be replaced in the meantime. The copy in m_source is for retry().
QCoro::Task<> BeadViewer::show(Source source)
{
    const QPointer self(this);
    // If a second call starts while the first still waits, m_attempt is 2 and the first finds its
    // 1 outdated. Its pattern or failure is then dropped, however late it comes.
    const int attempt = ++m_attempt;
    m_source = source;
    if (m_shown.board.isEmpty())
        setState(Loading);
    ShownPattern shown;
    QString failure;
    try {
        shown = co_await source();
    } catch (const Failure &error) {
        qInfo("The bead viewer has no pattern: %s", error.what());
        failure = error.textKey();
    }
    if (!self || attempt != m_attempt)
        co_return;
    if (!failure.isEmpty()) {
        setState(Failed, failure);
        co_return;
    }
    // Has to come before m_place is replaced, or the last move on the old board would be lost.
    if (m_pause.isActive())
        storePlace();
    m_shown = shown;
    m_shown.name = shared<LanguageController>().patternName(shown.name);
    m_place = placeOnBoard(shared<Preferences>(), shown.board);
    // Only documents of the library are remembered as the last one; a task or an artwork leaves
    // that id alone.
    if (!shown.documentId.isEmpty())
        m_display->change([&](ViewerSettings &settings) { settings.documentId = shown.documentId; });
    setState(Ready);
    // Selection, crosshair and sight are derived from the new pattern and place, so they are
    // announced as well.
    emit selectedChanged();
    emit crosshairChanged();
    emit sightChanged();
}

void BeadViewer::openTask(const QString &id)
{
    // The id is copied into the lambda, since retry() may call it long after this method has
    // returned.
    runAlone(show([=, this] { return fetchTask(id); }));
}

static std::optional<std::pair<BeadTaskSummary, BeadTaskPattern>> taskWithPattern(Connection &connection,
                                                                                  const QString &id)
{
    const auto task = beadTaskSummary(connection, id);
    return task ? std::optional(std::pair(*task, beadTaskPattern(connection, id))) : std::nullopt;
}

static QCoro::Task<BoardPattern> boardPattern(QSize size, QList<PixelColor> palette, LayerCells cells)
{
    return inBackground([=] { return BoardPattern(size, palette, cells); });
}

QCoro::Task<BeadViewer::ShownPattern> BeadViewer::fetchTask(QString id)
{
    const auto found = co_await shared<BeadTasks>().read(taskWithPattern, id);
    if (!found)
        throw Failure("no task " + id, "beadTaskNotFound");
    const auto &[task, pattern] = *found;
    const BoardPattern board = co_await boardPattern({task.width, task.height}, pattern.colors, pattern.cells);
    // Without this, unreadable cells would pass for an empty board. A task that has no colours may
    // be empty.
    if (board.colors.isEmpty() && task.totalColors > 0)
        throw Failure("the cells of the task cannot be read");
    co_return {"task " + id, {}, task.title.isEmpty() ? task.sourceArtworkName : task.title, board};
}

void BeadViewer::openArtwork(qint64 id)
{
    runAlone(show([=, this] { return fetchArtwork(id); }));
}

static QCoro::Task<BoardPattern> boardPattern(PatternDocument document)
{
    return inBackground([=] {
        return BoardPattern({document.width, document.height}, document.colors, flattenFirstFrame(document));
    });
}

// Goes through sign-in, fetching, the price and the import, in this order. After each wait but the
// last, isAwaited tells whether the user is still on the page, so that leaving it ends the matter
// before the next step, such as the question about the price.
QCoro::Task<BeadViewer::ShownPattern> BeadViewer::fetchArtwork(qint64 id)
{
    const auto isAwaited = [here = StillHere(shared<Router>(), this)] { return here.isOpen(); };
    const QString message = shared<LanguageController>().translate("loginPromptMessage");
    const bool isSignedIn = co_await shared<LoginPrompt>().loginPrompt(message);
    if (!isSignedIn || !isAwaited())
        throw Failure("nobody is signed in", "loginPromptMessage");
    const Artwork artwork = co_await shared<Artworks>().fetchArtwork(id);
    if (!isAwaited())
        throw Failure("nobody waits for the artwork any more");
    shared<ArtworkImport>().check(artwork, PatternUse::print);
    if (!co_await shared<ArtworkPrices>().agree(artwork, "beadViewerOpen") || !isAwaited())
        throw Failure("the user does not pay for the artwork",
                      textKeyWith("artworkUseCostHint", {{"count", artwork.downloadPrice}}));
    const auto document = co_await shared<ArtworkImport>().importOthersArtwork(artwork, PatternUse::print, isAwaited);
    co_return {"artwork " + QString::number(id), {}, document.name, co_await boardPattern(document)};
}

void BeadViewer::openPattern(const QVariant &document)
{
    const auto pattern = document.value<PatternDocument>();
    runAlone(show([=]() -> QCoro::Task<ShownPattern> {
        // The same name as in fetchArtwork(), so that artwork 42 has one place on the board,
        // whichever way it is opened.
        const QString board = "artwork " + QString::number(pattern.sourceArtworkId.value_or(0));
        co_return {board, {}, pattern.name, co_await boardPattern(pattern)};
    }));
}

void BeadViewer::openLibrary(const QString &documentId)
{
    // Opening the last document again keeps its colour and guides. The new id goes into the
    // settings, where followLibrary() looks for it.
    if (!documentId.isEmpty() && documentId != m_display->settings().documentId)
        forgetDocument(documentId);
    followChanges(shared<DocumentLibrary>(), this, [this] { return followLibrary(); });
    runAlone(followLibrary());
}

// Decides what to show whenever the library may have changed: the present document if it still
// exists, else the last one, else the first if there is a reason to take it, else nothing.
QCoro::Task<> BeadViewer::followLibrary()
{
    const QPointer self(this);
    QList<DocumentSummary> documents;
    try {
        documents = co_await shared<DocumentLibrary>().read(openableDocuments, DocumentKind::buildable);
    } catch (const Failure &failure) {
        qInfo("The bead viewer cannot see the library: %s", failure.what());
        // A pattern that is already on the screen stays there when the library cannot be read.
        if (self && m_shown.board.isEmpty())
            setState(Failed, failure.textKey());
        co_return;
    }
    QStringList present; // nothing is fetched before the user chooses it
    for (const DocumentSummary &document : documents) {
        if (document.docType != "cloud")
            present += document.id;
    }
    if (!self || present.contains(documentId()))
        co_return;
    const QString last = m_display->settings().documentId.value_or(QString());
    if (present.contains(last)) {
        showDocument(last);
    } else if (!present.isEmpty() && (!documentId().isEmpty() || documents.size() == 1)) {
        showDocument(present.first()); // the other one was deleted, or there is no choice
    } else {
        m_shown = {};
        setState(documents.isEmpty() ? NoDocuments : NothingChosen);
        // Asks once in the life of the viewer, however often the library changes. An empty library
        // does not use up that one time.
        if (!documents.isEmpty() && !std::exchange(m_hasAskedForChoice, true))
            emit choiceWanted();
    }
}

void BeadViewer::showDocument(const QString &id)
{
    runAlone(show([=, this] { return fetchDocument(id); }));
}

QCoro::Task<BeadViewer::ShownPattern> BeadViewer::fetchDocument(QString id)
{
    const std::optional<PatternDocument> document = co_await shared<DocumentLibrary>().load(id);
    if (!document)
        throw Failure("no document " + id, "libraryWorkGone");
    co_return {"document " + id, id, document->name, co_await boardPattern(*document)};
}

void BeadViewer::forgetDocument(const QString &nextId)
{
    m_display->change([&](ViewerSettings &settings) {
        // Colour code and guides belong to the old pattern. singleColorMode may stay, since
        // selectedPlace() gives -1 without a code.
        settings.documentId = nextId;
        settings.selectedColorCode.reset();
        settings.verticalGuides.clear();
        settings.horizontalGuides.clear();
    });
}

void BeadViewer::chooseDocument(const QString &id) { runTelling(shared<Layers>(), fetchAndShow(id)); }

QCoro::Task<> BeadViewer::fetchAndShow(QString id)
{
    const QPointer self(this);
    const bool isHere = co_await shared<LibraryActions>().haveContent({id});
    // The old document has lost nothing yet, so if the content cannot be had it stays with its
    // colour and guides.
    if (!self || !isHere)
        co_return;
    forgetDocument(id);
    showDocument(id);
}

int BeadViewer::selectedPlace() const
{
    const ViewerSettings &settings = m_display->settings();
    return settings.singleColorMode && settings.selectedColorCode ? pattern().placeOf(*settings.selectedColorCode) : -1;
}

QVariant BeadViewer::selected() const
{
    const int place = selectedPlace();
    return place < 0 ? QVariant() : QVariant::fromValue(pattern().colors[place]);
}

void BeadViewer::selectColor(const QString &key)
{
    m_display->change([&](ViewerSettings &settings) {
        settings.selectedColorCode = key.isEmpty() ? std::nullopt : std::optional(key);
        settings.singleColorMode = !key.isEmpty();
    });
}

void BeadViewer::stepColor(int step)
{
    const int count = int(pattern().colors.size());
    if (count == 0)
        return;
    const int present = selectedPlace();
    // With no colour selected, a step forward starts at the first colour and a step back at the
    // last, which is place -1.
    const int place = present >= 0 ? present + step : step < 0 ? -1 : 0;
    // Adding count keeps the left side of % from being negative for steps of -1: of 10 colours, 0
    // - 1 gives 9 and 9 + 1 gives 0.
    selectColor(pattern().colors[(place + count) % count].key);
}

QVariant BeadViewer::crosshair() const
{
    const QPoint cell(m_place.column, m_place.row);
    return QRect({}, pattern().size).contains(cell) ? QVariant(cell) : QVariant();
}

void BeadViewer::pointAt(const QPoint &cell)
{
    const QVariant before = crosshair();
    m_place.column = cell.x();
    m_place.row = cell.y();
    // Two cells outside the board are equal here, as both give an invalid value, so moving about
    // there neither signals nor stores.
    if (crosshair() == before)
        return;
    emit crosshairChanged();
    m_pause.start();
    // Leaving the board keeps the selected colour, while a cell without a bead on it selects none.
    if (crosshair().isValid() && m_display->settings().autoSelectColorOnHover) {
        const int place = pattern().placeAt(cell.x(), cell.y());
        selectColor(place < 0 ? QString() : pattern().colors[place].key);
    }
}

void BeadViewer::setSight(const BoardSight &sight)
{
    // Keeps a view that hands back the sight it was just told from signalling again and prolonging
    // the pause.
    if (sight == m_place.sight)
        return;
    m_place.sight = sight;
    emit sightChanged();
    m_pause.start();
}

void BeadViewer::storePlace()
{
    // show() and the destructor call this before the pause is over; the timer must not store a
    // second time.
    m_pause.stop();
    rememberPlace(shared<Preferences>(), m_place);
}
