/*
 * Keeps the state of the reference picture in memory, where changes show at once, and has it
 * written through m_stored on a single worker thread. A change to how the picture is shown starts
 * a pause of half a second, after which the state of that moment is saved. Adding or deleting a
 * picture goes to the same worker and stops the pause. When the application quits or the store is
 * destroyed, saveNow() waits for the worker and writes what the pause still held back.
 */
#include "ReferenceImageStore.h"

#include "canvas/drawing/Drawing.h"
#include "components/files/PlatformImageService.h"
#include "components/layers/FailureToast.h"
#include "components/layers/Layers.h"
#include "conversion/picture/PictureReader.h"
#include "core/failure/Failure.h"
#include "core/settings/StoredOptions.h"
#include "core/tasks/InBackground.h"
#include "core/tasks/Logged.h"
#include "core/tasks/RunAlone.h"

#include <QCoreApplication>

using namespace std::chrono_literals;

ReferenceImageStore::ReferenceImageStore(Preferences &preferences, PlatformImageService &images, Layers &layers)
    : m_preferences(preferences)
    , m_images(images)
    , m_layers(layers)
    , m_stored(preferences.file())
{
    // With one thread, a queued removal cannot overtake the write or the adding queued before it.
    m_thread.setMaxThreadCount(1);
    m_pause.setSingleShot(true);
    m_pause.setInterval(500ms);
    connect(&m_pause, &QTimer::timeout, this, [this] { runAlone(saveReferenceState()); });
    connect(qApp, &QCoreApplication::aboutToQuit, this, &ReferenceImageStore::saveNow);
}

ReferenceImageStore::~ReferenceImageStore() { saveNow(); }

QUrl ReferenceImageStore::source() const
{
    return m_state.image ? QUrl::fromLocalFile(m_state.image->localPath) : QUrl();
}

void ReferenceImageStore::show(const ReferenceImageState &state)
{
    // m_state is replaced before the signal goes out, so whoever listens already reads the new
    // values.
    if (std::exchange(m_state, state) != state)
        emit changed();
}

// How it is shown ----------------------------------------------------------------------------------------------------

void ReferenceImageStore::change(const QJsonObject &fields)
{
    show(withFields(m_state, fields));
    // A running pause is not started anew: changes after 0, 200 and 400 ms go into one write at
    // 500 ms, and a slider that keeps moving is still saved now and then. Without a picture there
    // is nothing to save.
    if (m_state.image && !m_pause.isActive())
        m_pause.start();
}

void ReferenceImageStore::setReferenceDisplayMode(const QString &name)
{
    change({{"displayMode", name}, {"visible", true}, {"minimized", false}});
}

void ReferenceImageStore::openReferenceQuickControls()
{
    if (m_state.image)
        m_layers.open("Tessellane.Editor/ReferenceQuickControls");
}

QCoro::Task<> ReferenceImageStore::saveReferenceState()
{
    const QPointer self(this);
    // Works on copies, as m_state may change or the store may go while the worker writes.
    const auto write = [stored = m_stored, state = m_state] { return stored.write(state); };
    const bool isWritten = co_await inBackground(write, m_thread);
    if (self && !isWritten && m_preferences.notStored)
        m_preferences.notStored();
}

void ReferenceImageStore::saveNow()
{
    // Waiting first makes the last write follow the queued ones. An active pause means that a
    // change is not written yet; stopping it afterwards keeps a second call, from the destructor
    // after quitting, from writing again.
    m_thread.waitForDone();
    if (m_pause.isActive())
        m_stored.write(m_state);
    m_pause.stop();
}

void ReferenceImageStore::loadReferenceState() { runAlone(load()); }

QCoro::Task<> ReferenceImageStore::load()
{
    const QPointer self(this);
    const ReferenceImageState before = m_state;
    const auto read = [stored = m_stored] { return stored.read(); };
    const ReferenceImageState state = co_await inBackground(read, m_thread);
    // What the user changed here meanwhile is newer.
    if (self && m_state == before && !m_pause.isActive())
        show(state);
}

// The picture --------------------------------------------------------------------------------------------------------

/// In its own shape, as large as fits into six tenths of the canvas, in the middle.
static void placeOnCanvas(ReferenceImageState &state, QSizeF canvas, QSizeF picture)
{
    // On a canvas of 100 x 50 the box is 60 x 30. A square picture becomes 30 x 30 at the offset
    // (35, 10); one without a known size fills the box.
    const QSizeF place = picture.isEmpty() ? canvas * 0.6 : picture.scaled(canvas * 0.6, Qt::KeepAspectRatio);
    state.canvasWidth = std::max(4.0, std::round(place.width()));
    state.canvasHeight = std::max(4.0, std::round(place.height()));
    state.canvasOffsetX = (canvas.width() - state.canvasWidth) / 2;
    state.canvasOffsetY = (canvas.height() - state.canvasHeight) / 2;
}

void ReferenceImageStore::addReferenceImage(Drawing *drawing) { runAlone(add(drawing)); }

QCoro::Task<> ReferenceImageStore::add(QPointer<Drawing> drawing)
{
    // The drawing may close while either question is open, so it is looked at again after each
    // wait.
    const QVariant mode = co_await m_layers.ask("Tessellane.Editor/ReferenceModeDialog");
    if (!drawing || !mode.isValid())
        co_return;
    const std::optional<PickedImage> picked = co_await m_images.pickImageDataFromGallery();
    if (!drawing || !picked)
        co_return;

    ReferenceImageState placed;
    placed.displayMode = valueNamed<ReferenceImageDisplayMode>(mode.toString()).value_or(placed.displayMode);
    // A new picture starts from the default state, but keeps the opacity that the user has set.
    placed.opacity = m_state.opacity;
    // In its window, too: from there it may be put on the canvas later.
    placeOnCanvas(placed, drawing->size(), pictureSize(picked->bytes));
    try {
        co_await logged("添加参考图失败:", storeReferenceImageFile(*picked, placed));
        if (drawing)
            m_layers.tell("editorRefImageAdded", {{"count", 1}});
    } catch (const Failure &failure) {
        if (drawing)
            tellFailure(m_layers, failure);
    }
}

QCoro::Task<> ReferenceImageStore::storeReferenceImageFile(PickedImage picked, ReferenceImageState placed)
{
    const QPointer self(this);
    const auto add = [=, stored = m_stored, folder = folder] {
        return stored.add(picked.bytes, picked.name, folder, placed);
    };
    placed.image = co_await inBackground(add, m_thread);
    if (!self)
        co_return;
    // Taken only after the wait, so that it is the picture shown now and not the one from when the
    // user began to choose.
    const std::optional<ReferenceImage> before = m_state.image;
    m_pause.stop(); // what waits there is about the picture before
    show(placed);
    // By now the entry names the new picture, so this deletes the file of the old one and leaves
    // the entry alone.
    if (before)
        m_thread.start([stored = m_stored, before] { stored.remove(*before); });
}

void ReferenceImageStore::deleteReferenceImage()
{
    if (!m_state.image)
        return;
    m_thread.start([stored = m_stored, image = *m_state.image] { stored.remove(image); });
    m_pause.stop();
    // The rest of the state stays, so that add() can hand the opacity on to the next picture.
    ReferenceImageState state = m_state;
    state.image.reset();
    state.visible = true;
    state.minimized = false;
    show(state);
}
