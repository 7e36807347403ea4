#pragma once

#include "api/configuration/ConfigEntry.h"
#include "api/configuration/PublicConfig.h"
#include "core/sharing/LoadedValue.h"

class HttpClient;

/// How the server is set up. Administrators can change that.
class ConfigService : public QObject {
    Q_OBJECT

public:
    explicit ConfigService(HttpClient &client, QObject *parent = nullptr);

    /// A PublicConfig. Without one, the sign-in pages offer only what always works.
    LoadedValue *publicConfig() { return &m_publicConfig; }

    [[nodiscard]] QCoro::Task<PublicConfig> fetchPublicConfig();

    [[nodiscard]] QCoro::Task<QList<ConfigEntry>> listConfigItems();
    [[nodiscard]] QCoro::Task<QList<ConfigEntry>> searchConfigItems(QString keyword);
    /// Takes the values by their keys, and answers with all settings, or with nothing when the server doesn't tell.
    [[nodiscard]] QCoro::Task<QList<ConfigEntry>> saveConfigItems(QJsonObject values);

private:
    HttpClient &m_client;
    LoadedValue m_publicConfig;
};
