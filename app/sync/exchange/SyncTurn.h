#pragma once

#include <QCoro/QCoroTask>
#include <QLockFile>
#include <QObject>
#include <memory>

class Database;

/// Only one exchange at a time may change what is known of the cloud, also when two programs run on the same library:
/// whoever holds the turn. It ends when he lets go of it, or with his program.
class SyncTurn : public QObject {
    Q_OBJECT

public:
    using Held = std::shared_ptr<QLockFile>;

    explicit SyncTurn(const Database &database);
    ~SyncTurn() override;

    /// Nothing when somebody else has it. Throws a Failure when the disk does not let anybody have it.
    Held take();
    /// For what the user has asked for: waits for his turn. Throws a Failure when it takes too long.
    [[nodiscard]] QCoro::Task<Held> wait();

private:
    const QString m_file;
    std::weak_ptr<QLockFile> m_held;
};
