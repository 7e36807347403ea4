import QtQuick
import Tessellane.Shell

RoutePage {
    wideView: TitleOnlyPage { titleKey: "tabAssets"; isSection: true }
    narrowView: TitleOnlyPage { titleKey: "profileTabArtworks"; isSection: true }
}
