/*
 * Puts the client's parts together into a whole program without a window, which tests can drive
 * with plain blocking calls. Each operation goes to the local database or to the sync services and
 * is awaited on the spot, so its effect is there when the call returns. A stroke changes only the
 * local library; it reaches the server when the same computer runs, and another computer when that
 * one runs after it. Works and folders are addressed by name, which is looked up anew on each
 * call, so a renamed work is found under its new name.
 */
#pragma once

#include "api/client/HttpClient.h"
#include "api/secrets/SecretStore.h"
#include "api/secrets/UserSecrets.h"
#include "api/session/Session.h"
#include "api/telemetry/TrackService.h"
#include "core/settings/Preferences.h"
#include "standin/StandInServer.h"
#include "store/documents/DocumentLibrary.h"
#include "store/documents/DocumentList.h"
#include "store/documents/StoredDocuments.h"
#include "store/folders/LibraryFolders.h"
#include "store/sync/SyncEntityStates.h"
#include "support/Await.h"
#include "sync/CloudSync.h"
#include "sync/documents/CloudDocuments.h"

#include <QTemporaryDir>

// Takes the first document of that name. For an unknown name it gives "none", an id under which
// nothing is stored, so that loading finds no document: drawIn then makes one, and cells() says
// "none".
inline QString idIn(Database &database, const QString &name)
{
    for (const DocumentSummary &document : await(database.run(documentSummaries))) {
        if (document.name == name)
            return document.id;
    }
    return "none";
}

/// Paints a cell of a document, which is made if it is not there.
inline void drawIn(Database &database, const QString &name, int x, const QString &color)
{
    auto document = await(database.run(loadDocument, idIn(database, name)));
    if (!document) {
        // The address of the database is part of the id, so works of the same name drawn on two
        // computers are different documents.
        document = PatternDocument{.id = name + " of " + QString::number(qintptr(&database)), .name = name};
        // Cells 0 to 8 can be painted in a new document. One digit each keeps a text such as "012"
        // unambiguous.
        document->width = document->height = 9;
        document->createdAt = QDateTime::currentDateTime();
        document->frames = {{.id = document->id + 'f', .layers = {{.id = document->id + 'l'}}}};
    }
    document->frames[0].layers[0].pixels.set(x, 0, color);
    document->updatedAt = QDateTime::currentDateTime();
    // Each stroke is a revision of its own, saved with a new time, as the stored document is
    // replaced as a whole.
    ++document->revision;
    await(database.transaction(saveDocument, *document));
}

/// A computer that exchanges its library with the cloud: the program without its window.
class Computer {
public:
    Computer(StandInServer &server, const QDir &folder)
        : m_server(server)
        , m_deployment(server.deployment())
        , m_preferences(folder.filePath("preferences.ini"))
        , database(folder)
    {
        await(database.initialize());
        // So that the server can tell who asks.
        m_session.currentLanguageTag = [name = folder.dirName()] { return name; };
    }

    /// As the program does, with whoever its profile knows.
    void start()
    {
        await(m_session.restoreSession());
        await(sync.takeLibrary());
    }

    void signIn(const Account &account)
    {
        // Gets the tokens directly from the server's accounts and stores them with the uuid, so no
        // sign-in request goes through the client.
        const QJsonObject tokens = m_server.accounts.signIn(account);
        await(
            m_session.saveTokens(tokens["accessToken"].toString(), tokens["refreshToken"].toString(), account.uuid()));
    }

    void signOut() { await(m_session.clearTokens()); }

    void draw(const QString &name, int x, const QString &color = "#FF0000") { drawIn(database, name, x, color); }
    QString idOf(const QString &name) { return idIn(database, name); }
    /// The painted cells of a document as "012"; "cloud" for one whose content is not here.
    QString cells(const QString &name)
    {
        const auto document = await(database.run(loadDocument, idOf(name)));
        if (!document)
            return "none";
        if (document->docType == "cloud")
            return "cloud";
        QString cells;
        // Looks at the top row of the first layer only, where draw() paints. A document without
        // painted cells gives an empty text, which differs from "none" for a missing one.
        for (int x = 0; x < document->width; ++x) {
            if (!document->frames[0].layers[0].pixels.at(x, 0).isEmpty())
                cells += QString::number(x);
        }
        return cells;
    }
    // Sorted, so that tests need not know the order in the library. Equal names are kept, which
    // lets a test notice a work that exists twice.
    QStringList names()
    {
        QStringList names;
        for (const DocumentSummary &document : await(database.run(documentSummaries)))
            names += document.name;
        names.sort();
        return names;
    }
    /// As the user does before he draws in a work from another computer.
    void open(const QString &name) { await(contents.fetch(idOf(name))); }
    void remove(const QString &name) { await(database.transaction(deleteDocument, idOf(name))); }
    /// The id of a folder.
    QString folder(const QString &name)
    {
        for (const LibraryFolder &folder : await(database.run(libraryFolders))) {
            if (folder.name == name)
                return folder.id;
        }
        return "none";
    }
    // Gives a default state if none is stored, so a caller can fill it in and store it.
    SyncEntityState state(const QString &name)
    {
        return await(database.run(syncState, SyncEntity::document, idOf(name))).value_or(SyncEntityState());
    }

    SyncRunResult run() { return await(sync.runFull()); }
    SyncComparison compare() { return await(sync.compare()); }
    /// What a view would show.
    int differences()
    {
        const SyncComparison found = compare();
        return found.localChangeCount() + found.cloudChangeCount() + int(found.conflicts.size());
    }

private:
    // The order of the members is needed: each is built from those above it, from the secrets
    // through the session to the client, and they are destroyed in reverse.
    StandInServer &m_server;
    const Deployment m_deployment;
    Preferences m_preferences;
    // Lives in memory only, so a second Computer on the same folder shares the database and the
    // preferences but has no tokens until it signs in.
    MemorySecretStore m_secrets;
    UserSecrets m_userSecrets{m_secrets, m_preferences};
    Session m_session{m_userSecrets};
    HttpClient m_client{m_session, m_deployment};
    TrackService m_tracking{m_client, m_preferences};

public:
    // Has to stand before the library and the sync, which are built on it, and contents comes last
    // because it uses both of them.
    Database database;
    DocumentLibrary library{database, m_preferences};
    CloudSync sync{m_client, m_session, m_deployment, m_tracking, database};
    CloudDocuments contents{m_client, m_session, m_deployment, sync, library};
};
