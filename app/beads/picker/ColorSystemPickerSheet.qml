import QtQuick
import Tessellane.Beads
import Tessellane.Components

// Offers the makers' colour systems and the user's own. Answers with {brand: {key, name, isCustom}, setSize}.
BottomSheet {
    id: sheet

    title: Texts.translate("beadPickSystem")
    maximumShare: 0.74
    radius: 24
    hasCloseButton: true

    header: PageTabs {
        id: tabs
        labels: [Texts.translate("beadOfficialPresets"), Texts.translate("beadMySystems")]
    }

    Loader {
        width: parent.width
        sourceComponent: tabs.current === 0 ? officialPresets : mySystems

        Component {
            id: officialPresets
            OfficialPresetsPage { onChosen: choice => sheet.closeWith(choice) }
        }
        Component {
            id: mySystems
            MySystemsPage { onChosen: choice => sheet.closeWith(choice) }
        }
    }
}
