#include "FileUpload.h"

#include "api/address/ApiPath.h"
#include "api/client/HttpClient.h"

QCoro::Task<QString> uploadFile(HttpClient &client, QByteArray bytes, QString fileName, QByteArray scene)
{
    const QList<FormPart> form{{"scene", scene, {}}, {"file", bytes, fileName}};
    const QJsonObject answer = co_await client.upload(ApiPath::upload, form);
    const QString address = answer["fileUrl"].toString();
    if (address.isEmpty())
        throw Failure("The server tells no address of the file", "apiUnknownError");
    co_return address;
}
