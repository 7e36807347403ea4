#pragma once

#include "api/homework/Homeworks.h"
#include "community/CommunityProgram.h"
#include "components/files/FileDialogs.h"

#include <QQmlContext>

/// A program of one of several users, with photos to choose.
class HomeworkProgram : public CommunityProgram {
public:
    HomeworkProgram(StandInServer &server, const Account &user)
        : CommunityProgram(server, user)
    {
    }

    Homeworks &homeworks() const { return shared<Homeworks>(); }

    /// Shows what people have made after a work, as its page does.
    void showSection(qint64 artworkId, const QByteArray &properties = {})
    {
        const Artwork artwork = await(artworks().fetchArtwork(artworkId));
        qmlEngine(&window())->rootContext()->setContextProperty("shownArtwork", QVariant::fromValue(artwork));
        show("color: AppColors.pageBackground; Flickable { anchors.fill: parent; contentHeight: section.height\n"
             "HomeworkSection { id: section; x: 16; y: 16; width: parent.width - 32; artwork: shownArtwork; "
                 + properties + "} }",
             "Tessellane.Artwork");
    }
    /// Adds so many photos to the form that is open.
    void addPhotos(int count)
    {
        QStringList files;
        for (int number = 0; number < count; ++number) {
            QImage photo(40, 30, QImage::Format_RGB32);
            photo.fill(QColor::fromHsv(number * 37 % 360, 200, 220));
            files += m_folder.filePath(QString("photo%1.png").arg(number));
            EXPECT_TRUE(photo.save(files.last()));
        }
        shared<FileDialogs>().answerer = [files](const FileQuestion &) { return files; };
        press("Add a photo");
    }

private:
    QTemporaryDir m_folder;
};
