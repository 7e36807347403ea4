import QtQuick
import Tessellane.Account
import Tessellane.Components
import Tessellane.Console

// What an author got for the downloads of members.
FigureCard {
    id: tile

    required property var modelData // a SubsidyTopAuthor

    symbol: UserAvatar { implicitWidth: 40; user: tile.modelData }
    figure: Texts.translate("adminMemberSubsidyAuthorCredits", {credits: Texts.formatThousands(modelData.credits)})
    figureTone: AppColors.accent
    figureSize: 14

    Label { width: parent.width; text: tile.modelData.nickname; font.weight: 700; elide: Text.ElideRight }
    Label {
        width: parent.width
        text: Texts.translate("adminMemberSubsidyAuthorCount", {count: tile.modelData.count})
        size: 12
        color: AppColors.textSecondary
        wrapMode: Text.Wrap
    }
}
