#pragma once

#include "store/database/Connection.h"
#include "store/rescue/RescuedLibrary.h"

#include <QCoro/QCoroFuture>
#include <QCoro/QCoroTask>
#include <QDir>
#include <QObject>
#include <QThreadPool>
#include <QTimer>
#include <functional>
#include <memory>

/// Work brings its values as arguments, not as captures: its caller may be gone when it runs, and GCC 12 destroys the
/// captures of a lambda within a co_await twice.
template <class Work>
concept WithoutCaptures = std::is_empty_v<Work> || std::is_pointer_v<Work>;

/// The file that keeps what the user made. Work runs beside the caller, on one connection in a thread of its own and
/// in the order in which it was asked for; results and exceptions arrive in the coroutine that waits for them.
///
///     co_await database.run(
///         [](Connection &connection, const QString &id) {
///             connection.execute("DELETE FROM categories WHERE id = ?", {id});
///         },
///         id);
class Database : public QObject {
    Q_OBJECT

public:
    explicit Database(const QDir &folder);
    /// Finishes all work that was asked for, so that leaving the program loses nothing.
    ~Database() override;

    /// Opens the file and brings it up to date, once. After a failure the next call tries again. When work met damage
    /// in the last run, the first call fails with it, as that is the moment for a rescue.
    [[nodiscard]] QCoro::Task<> initialize();

    QString file() const { return m_folder.filePath("pixel_art_store.db"); }
    /// Puts what can be read of a damaged file into a new one, which takes its place. The damaged one stays beside it.
    [[nodiscard]] QCoro::Task<RescuedLibrary> rescue();

    /// Runs work(Connection &, values…).
    template <WithoutCaptures Work, class... Values>
    [[nodiscard]] QCoro::Task<std::invoke_result_t<Work, Connection &, Values...>> run(Work work, Values... values)
    {
        using Result = std::invoke_result_t<Work, Connection &, Values...>;
        if constexpr (std::is_void_v<Result>) {
            co_await perform([&] { work(connection(), std::move(values)...); });
        } else {
            std::optional<Result> result;
            co_await perform([&] { result.emplace(work(connection(), std::move(values)...)); });
            co_return std::move(*result);
        }
    }

    /// Like run, but keeps all changes of the work, or none when it throws.
    template <WithoutCaptures Work, class... Values>
    [[nodiscard]] QCoro::Task<std::invoke_result_t<Work, Connection &, Values...>> transaction(Work work,
                                                                                               Values... values)
    {
        const auto inTransaction = [](Connection &connection, Work work, Values... values) {
            return connection.transaction([&] { return work(connection, std::move(values)...); });
        };
        return run(inTransaction, work, std::move(values)...);
    }

signals:
    /// Rows of these tables are others now; those of any table when it names none, as another program has changed them.
    /// It comes before the one who asked for the change goes on. See StoredSubject.
    void changed(const QSet<QString> &tables);

private:
    QFuture<void> start(std::function<void()> work);
    /// Runs work in the database's thread, and tells what has changed.
    [[nodiscard]] QCoro::Task<> perform(std::function<void()> work);
    [[nodiscard]] QCoro::Task<> noticeOtherPrograms();
    void open();
    QString damageMark() const { return file() + "-damaged"; }
    Connection &connection() const;

    const QDir m_folder;
    QThreadPool m_thread;
    QTimer m_otherPrograms;

    // These belong to the thread.
    std::unique_ptr<Connection> m_connection;
    int m_seenVersion = 0;
};
