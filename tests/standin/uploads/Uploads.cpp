#include "Uploads.h"

namespace standin {

/// A part of a form, which stands between its own head and the next boundary.
static QByteArray partOf(const Request &request, const QByteArray &name)
{
    const QByteArray boundary = request.headers["content-type"].split('=').value(1);
    const qsizetype head = request.body.indexOf("name=\"" + name + '"');
    const qsizetype start = request.body.indexOf("\r\n\r\n", head) + 4;
    const qsizetype end = request.body.indexOf("\r\n--" + boundary, start);
    return head < 0 || end < 0 ? QByteArray() : request.body.mid(start, end - start);
}

Uploads::Uploads(PathServer &server, Accounts &accounts)
{
    server.answer("POST /api/upload", [&](const Request &request) {
        accounts.of(request);
        const QByteArray file = partOf(request, "file");
        if (file.isEmpty() || partOf(request, "scene").isEmpty())
            throw Refusal{400};
        m_files += file;
        const QString id = QString::number(m_files.size());
        return QJsonObject{{"id", m_files.size()}, {"fileUrl", server.address() + "/files/uploads/" + id}};
    });
    server.answer("GET /files/uploads/*", [&](const Request &request) {
        return Answer::file(m_files.value(request.ids.first().toInt() - 1), "image/png");
    });
}

} // namespace standin
