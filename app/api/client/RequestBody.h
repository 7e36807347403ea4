#pragma once

#include <QIODevice>

/// The body of a request that changes something. It can be read only once: the toolkit would send the request again
/// when its connection breaks, although the server may have done what it asks for.
class RequestBody : public QIODevice {
public:
    explicit RequestBody(const QByteArray &data);

    qint64 size() const override { return m_data.size(); }
    bool reset() override { return false; }

protected:
    qint64 readData(char *target, qint64 most) override;
    qint64 writeData(const char *, qint64) override { return -1; }

private:
    const QByteArray m_data;
    qint64 m_read = 0;
};
