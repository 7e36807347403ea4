#include "StandInServer.h"

#include "core/settings/Preferences.h"

#include <QSaveFile>

namespace standin {

StandInServer::StandInServer(quint16 port)
{
    if (!listen(port))
        qFatal("Port %d is taken", port);
}

Deployment StandInServer::deployment() const
{
    Deployment deployment;
    deployment.alternativeBaseUrl = address();
    return deployment;
}

QDir StandInServer::leadHere(const QDir &profile, const Account *account)
{
    profile.mkpath(".");
    Preferences preferences(profile.filePath("preferences.ini"));
    preferences.store("privacy_consent_accepted_v1", true);
    if (account) {
        // Where earlier versions kept them; the program moves them to its secrets.
        const QJsonObject tokens = accounts.signIn(*account);
        preferences.store("auth_access_token", tokens["accessToken"].toString());
        preferences.store("auth_refresh_token", tokens["refreshToken"].toString());
        preferences.store("auth_user_uuid", account->uuid());
    }
    QSaveFile file(profile.filePath("deployment.json"));
    file.open(QIODevice::WriteOnly);
    file.write(QJsonDocument(QJsonObject{{"alternativeBaseUrl", address()}}).toJson());
    file.commit();
    return profile;
}

} // namespace standin
