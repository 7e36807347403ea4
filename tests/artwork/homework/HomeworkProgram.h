#pragma once

#include "api/homework/Homeworks.h"
#include "community/CommunityProgram.h"

#include <QQmlContext>

/// A program of one of several users, who shows what he has made.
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
};
