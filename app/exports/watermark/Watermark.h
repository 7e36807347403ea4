#pragma once

#include "core/sharing/SharedObjects.h"
#include "exports/sheet/SheetStyle.h"

#include <QCoro/QCoroTask>
#include <QDir>
#include <QJSValue>

class Layers;
class PictureLoader;
class PlatformImageService;
class Preferences;
class Session;

/// What the user's pattern sheets tell of their maker. It holds for all sheets until he changes it again. Each account
/// has its own.
class Watermark : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(Watermark)

public:
    Watermark(Preferences &preferences, const Session &session, PictureLoader &pictures, PlatformImageService &images,
              Layers &layers, const QDir &profile);

    /// Into the settings of a sheet.
    void readInto(BlueprintExportSettings &sheet);
    void store(const BlueprintExportSettings &sheet);

    /// Null when there is none, or when it cannot be had.
    [[nodiscard]] QCoro::Task<QImage> loadAvatar(BlueprintExportSettings sheet);

    /// Answers with the path of a copy of the picture that the user chose. The answer is empty when there is none; why,
    /// the user has been told.
    Q_INVOKABLE void pickAvatar(const QJSValue &answered);
    /// Those copies that no account has in its watermark any more.
    void removeOldPhotos() const;

private:
    /// How the names of the entries end that belong to whoever is signed in.
    QString ownEnd();
    [[nodiscard]] QCoro::Task<QString> pickAvatar();

    Preferences &m_preferences;
    const Session &m_session;
    PictureLoader &m_pictures;
    PlatformImageService &m_images;
    Layers &m_layers;
    const QDir m_folder;
};
