#pragma once

#include "api/palettes/SharedPalette.h"
#include "core/sharing/LoadedValue.h"
#include "core/sharing/SharedObjects.h"

class HttpClient;

/// The palettes that people share with the community.
class SharedPalettes : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(SharedPalettes)

public:
    explicit SharedPalettes(HttpClient &client, QObject *parent = nullptr);

    /// A SharedPalette with its colours. The server is asked once for each, as nothing in the answer is about the user.
    Q_INVOKABLE LoadedValue *palette(qint64 id);

private:
    [[nodiscard]] QCoro::Task<SharedPalette> fetchPalette(qint64 id);

    HttpClient &m_client;
    QHash<qint64, LoadedValue *> m_palettes;
};
