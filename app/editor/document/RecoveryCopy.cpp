#include "RecoveryCopy.h"

#include "core/tasks/InBackground.h"
#include "core/tasks/RunAlone.h"
#include "editor/document/DrawnState.h"

#include <QCoro/QCoroTimer>
#include <QElapsedTimer>

using namespace std::chrono_literals;

/// Between two versions; what is drawn meanwhile may get lost in a crash.
static constexpr std::chrono::milliseconds shortestRest = 2s;

RecoveryCopy::RecoveryCopy(RecoveryCopies &copies, const Drawing &drawing, const PatternDocument &document,
                           std::function<bool()> isNeeded)
    : m_copies(copies)
    , m_drawing(drawing)
    , m_document(document)
    , m_isNeeded(std::move(isNeeded))
    , m_file(copies.newFile())
{
    connect(&drawing, &Drawing::tilesChanged, this, &RecoveryCopy::update);
    connect(&drawing, &Drawing::layersChanged, this, &RecoveryCopy::update);
    connect(&drawing.selection(), &CanvasSelection::changed, this, &RecoveryCopy::update);
}

void RecoveryCopy::update()
{
    m_isWanted = true;
    if (!m_isWriting)
        runAlone(writeUntilUpToDate());
}

QCoro::Task<> RecoveryCopy::writeUntilUpToDate()
{
    const QPointer self(this);
    m_isWriting = true;
    while (m_isWanted) {
        co_await QCoro::sleepFor(std::max(shortestRest, std::chrono::milliseconds(m_rest.remainingTime())));
        if (!self)
            co_return;
        if (!std::exchange(m_isWanted, false))
            break;
        if (!m_isNeeded()) {
            remove();
            break;
        }
        const auto write = [file = m_file, drawn = DrawnState::of(m_drawing), document = m_document] {
            return file->write(drawn.storedIn(document));
        };
        QElapsedTimer timer;
        timer.start();
        qint64 bytes = 0;
        try {
            bytes = co_await inBackground(write, m_copies.thread());
        } catch (const std::exception &error) {
            qWarning("A pattern has no recovery copy: %s", error.what());
        }
        if (!self)
            co_return;
        // A huge canvas takes a second, and megabytes each time. A disk gets no more than one of them a second.
        m_rest.setRemainingTime(std::max(10 * timer.elapsed(), bytes / 1000));
        if (!std::exchange(m_hasFailed, bytes == 0) && m_hasFailed)
            emit failed();
    }
    m_isWriting = false;
}

void RecoveryCopy::remove()
{
    m_isWanted = false;
    m_copies.thread().start([file = m_file] { file->remove(); });
}
