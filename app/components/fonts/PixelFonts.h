#pragma once

#include "api/client/Network.h"
#include "components/fonts/PixelFont.h"
#include "core/sharing/LoadedValue.h"
#include "core/sharing/SharedObjects.h"

#include <QDir>

class HttpClient;

/// The fonts of the server. Each is downloaded once and kept.
class PixelFonts : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(PixelFonts)

    /// Of PixelFonts, in the order of the server.
    Q_PROPERTY(LoadedValue *list READ list CONSTANT)

public:
    PixelFonts(HttpClient &client, const QDir &cache, QObject *parent = nullptr);

    LoadedValue *list() { return &m_list; }

    /// Tells whether texts can be written in the font now.
    [[nodiscard]] QCoro::Task<bool> load(PixelFont font);
    /// What the system calls a font that is loaded; empty for another one.
    Q_INVOKABLE QString familyOf(const PixelFont &font) const { return m_families.value(font.id); }

private:
    [[nodiscard]] QCoro::Task<QVariant> fetchList();
    [[nodiscard]] QCoro::Task<QByteArray> download(QString address);
    /// False when the data is no font.
    bool add(int id, const QByteArray &data);

    HttpClient &m_client;
    const QDir m_folder;
    LoadedValue m_list;
    /// By the ids of the fonts. That of the system needs no name.
    QHash<int, QString> m_families{{0, {}}};
    Network m_network;
};
