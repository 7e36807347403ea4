#pragma once

#include "editor/reference/ReferenceImageState.h"

class SettingsFile;

/// The reference picture as it is kept between runs: an entry of the settings, and a file with a copy of the picture.
/// Several programs may change it at once. A picture that one of them added only gives way to another picture, never to
/// a slider that moved in a program that still shows the one before. Any thread may call this.
class StoredReferenceImage {
public:
    explicit StoredReferenceImage(std::shared_ptr<SettingsFile> settings)
        : m_settings(std::move(settings))
    {
    }

    /// Forgets a picture whose file is gone.
    ReferenceImageState read() const;
    /// How the picture is shown. Tells whether it worked.
    bool write(const ReferenceImageState &state) const;

    /// Copies a picture into a folder, to be shown as the state says. Throws a Failure when there is no room for it,
    /// and then has changed nothing.
    ReferenceImage add(const QByteArray &bytes, const QString &fileName, const QString &folder,
                       ReferenceImageState state) const;
    void remove(const ReferenceImage &image) const;

private:
    std::shared_ptr<SettingsFile> m_settings;
};
