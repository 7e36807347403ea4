/*
 * Keeps uploaded files in memory and hands them out again under their number in the order of
 * arrival.
 */
#include "Uploads.h"

namespace standin {

Uploads::Uploads(PathServer &server, Accounts &accounts)
{
    server.answer("POST /api/upload", [&](const Request &request) {
        accounts.of(request);
        const QByteArray file = request.formPart("file");
        if (file.isEmpty() || request.formPart("scene").isEmpty())
            throw Refusal{400};
        m_files += file;
        const QString id = QString::number(m_files.size());
        return QJsonObject{{"id", m_files.size()}, {"fileUrl", server.address() + "/files/uploads/" + id}};
    });
    server.answer("GET /files/uploads/*", [&](const Request &request) {
        // Numbers start at 1, so number 3 is at index 2. An unknown number gives empty content.
        return Answer::file(m_files.value(request.ids.first().toInt() - 1), "image/png");
    });
}

} // namespace standin
