/*
 * Serves documents in two steps: one answer tells the hash, size, revision and address of a file,
 * the other hands out its bytes. Both look the document up anew for each request, so a change to
 * the public list shows at once.
 */
#include "CloudDocuments.h"

#include <QCryptographicHash>

namespace standin {

CloudDocuments::CloudDocuments(PathServer &server, Accounts &accounts)
{
    const auto find = [this, &accounts](const Request &request) {
        accounts.of(request);
        const auto found = documents.constFind(request.ids.first());
        if (found == documents.cend())
            throw Refusal{404, "no such document", 404};
        return *found;
    };
    server.answer("GET /api/sync/documents/*", [find, &server](const Request &request) {
        const Document document = find(request);
        const QString hash = QCryptographicHash::hash(document.file, QCryptographicHash::Sha256).toHex();
        const QString address = server.address() + "/files/" + request.ids.first();
        // Without an address of its own, a document with the id a1 gets the server's address plus
        // /files/a1, which the second answer serves.
        return QJsonObject{{"url", document.address.isEmpty() ? address : document.address},
                           {"contentHash", document.hash.isEmpty() ? hash : document.hash},
                           {"size", document.file.size()},
                           {"rev", document.rev}};
    });
    server.answer("GET /files/*", [find](const Request &request) {
        return Answer::file(find(request).file, "application/octet-stream");
    });
}

} // namespace standin
