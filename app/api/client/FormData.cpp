/*
 * Turns form fields and files into the pieces of a multipart body. A file given by its path stays
 * a path, so its content is not read here.
 */
#include "FormData.h"

#include <QUuid>

/// Neither quotes nor line breaks may end the name early.
static QByteArray quoted(const QString &fileName)
{
    QByteArray text = fileName.toUtf8();
    // For example, a"b.txt becomes a%22b.txt.
    text.replace('"', "%22").replace('\r', "%0D").replace('\n', "%0A");
    return '"' + text + '"';
}

FormData writeForm(const QList<FormPart> &parts)
{
    // A fresh random boundary is practically certain not to occur in the data.
    const QByteArray boundary = QUuid::createUuid().toByteArray(QUuid::WithoutBraces);
    QList<BodyPart> body;
    for (const auto &[name, data, fileName, path] : parts) {
        QByteArray head = "--" + boundary + "\r\nContent-Disposition: form-data; name=\"" + name + '"';
        if (!fileName.isEmpty())
            head += "; filename=" + quoted(fileName) + "\r\nContent-Type: application/octet-stream";
        body << BodyPart{head + "\r\n\r\n"} << BodyPart{data, path} << BodyPart{"\r\n"};
    }
    body << BodyPart{"--" + boundary + "--\r\n"};
    return {"multipart/form-data; boundary=" + boundary, body};
}
