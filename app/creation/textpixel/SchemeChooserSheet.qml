import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Creation

// Lets the user choose one of the designs that the AI has thought up, or have it think of others. Answers with its
// index.
BottomSheet {
    id: sheet

    required property TextPattern maker
    property int chosen: 0
    readonly property bool isBusy: maker.describing.running
    readonly property string price: Texts.translate("creditAmount", {count: maker.cost})

    title: Texts.translate("textToPixelChooseTitle")
    subtitle: Texts.translate("textToPixelChooseSubtitle")
    remark: `${maker.size.width}×${maker.size.height}`
    symbol: "auto_awesome"
    hasCloseButton: true
    isPersonal: true
    maximumShare: 0.85
    defaultAction: use

    Column {
        width: parent.width
        spacing: 10
        enabled: !sheet.isBusy

        Repeater {
            model: sheet.maker.schemes

            SchemeChoiceCard {
                width: parent?.width ?? 0 // none any more when the sheet goes
                selected: index === sheet.chosen
                onClicked: sheet.chosen = index
                onDoubleClicked: sheet.closeWith(index)
            }
        }
    }
    footer: GridLayout {
        columns: sheet.width < 480 ? 1 : 2 // the price needs the room
        columnSpacing: 12
        rowSpacing: 8

        OutlinedButton {
            Layout.fillWidth: parent.columns === 1
            implicitHeight: 48
            icon.name: "refresh"
            text: Texts.translate("textToPixelRegenerate")
            loading: sheet.isBusy
            onClicked: {
                sheet.chosen = 0
                sheet.maker.thinkAnew()
            }
        }
        FilledButton {
            id: use
            Layout.fillWidth: true
            implicitHeight: 48
            focus: true
            textSize: 16
            textWeight: 700
            enabled: !sheet.isBusy
            text: `${Texts.translate("textToPixelUseScheme")} (${sheet.price})`
            onClicked: sheet.closeWith(sheet.chosen)
        }
    }
}
