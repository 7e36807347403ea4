/*
 * Sends one picture with its scene as a form and turns the JSON answer into a PhotoImage.
 */
#include "FileUpload.h"

#include "api/address/ApiPath.h"
#include "api/client/HttpClient.h"

QCoro::Task<PhotoImage> uploadFile(HttpClient &client, QByteArray bytes, QString fileName, QByteArray scene,
                                   Progress progress)
{
    const QList<FormPart> form{{"scene", scene, {}}, {"file", bytes, fileName}};
    const QJsonObject answer = co_await client.upload(ApiPath::upload, form, progress);
    const PhotoImage image{.url = valueIn<QString>(answer, "fileUrl"),
                           .fileRecordId = valueIn<std::optional<qint64>>(answer, "id")};
    // The record id may be absent, but an answer without an address counts as a failed upload.
    if (image.url.isEmpty())
        throw Failure("The server tells no address of the file", "homeworkUploadFailed");
    co_return image;
}
