#pragma once

#include <QIODevice>
#include <memory>
#include <vector>

/// Bytes, or the file that holds them: it is read only while it is sent.
struct BodyPart {
    QByteArray data;
    QString path{};
};

/// The body of a request that changes something. It can be read only once: the toolkit would send the request again
/// when its connection breaks, although the server may have done what it asks for.
class RequestBody : public QIODevice {
public:
    /// Throws an ApiException when a file cannot be read.
    explicit RequestBody(const QList<BodyPart> &parts);

    qint64 size() const override { return m_size; }
    bool reset() override { return false; }
    /// Lets go of the files, which Windows removes only then.
    void release() { m_parts.clear(); }

protected:
    qint64 readData(char *target, qint64 most) override;
    qint64 writeData(const char *, qint64) override { return -1; }

private:
    std::vector<std::unique_ptr<QIODevice>> m_parts;
    size_t m_present = 0;
    qint64 m_size = 0;
};
