import QtQuick
import Tessellane.Shell

RoutePage {
    view: TitleOnlyPage { titleKey: "tabAssets"; isSection: true }
    narrowView: TitleOnlyPage { titleKey: "profileTabArtworks"; isSection: true }
}
