#pragma once

#include "api/changes/ServerRecords.h"
#include "api/palettes/SharedPalette.h"
#include "core/record/ListPage.h"
#include "core/sharing/LoadedValue.h"
#include "core/sharing/SharedObjects.h"

class AuthNotifier;
class HttpClient;
class People;
class Switches;

/// The palettes that people share with the community.
class SharedPalettes : public ServerRecords {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(SharedPalettes)

public:
    SharedPalettes(HttpClient &client, Switches &switches, const AuthNotifier &auth, const People &people,
                   QObject *parent = nullptr);

    /// Those that everybody can see.
    [[nodiscard]] QCoro::Task<ListPage<SharedPalette>> fetchPlaza(int page, int pageSize);
    /// Those of whoever is signed in, with the ones that he has taken down.
    [[nodiscard]] QCoro::Task<ListPage<SharedPalette>> fetchMine(int page, int pageSize);

    /// A SharedPalette with its colours. The server is asked once for each; later changes are told here.
    Q_INVOKABLE LoadedValue *palette(qint64 id);
    [[nodiscard]] QCoro::Task<SharedPalette> fetchPalette(qint64 id);
    /// Fetches it for whoever takes it over, which the server counts.
    [[nodiscard]] QCoro::Task<SharedPalette> importPalette(qint64 id);

    /// Likes a palette as it is shown, or no longer.
    Q_INVOKABLE void like(const SharedPalette &palette);
    [[nodiscard]] QCoro::Task<> takeDown(qint64 id);
    /// Puts it back where everybody sees it. Answers whether it is there already: else somebody looks at it first.
    [[nodiscard]] QCoro::Task<bool> relist(qint64 id);

signals:
    /// There are other palettes for everybody to see.
    void plazaChanged();

private:
    void updateLoaded(const std::function<void(SharedPalette &)> &change);

    HttpClient &m_client;
    Switches &m_switches;
    const People &m_people;
    QHash<qint64, LoadedValue *> m_palettes;
};
