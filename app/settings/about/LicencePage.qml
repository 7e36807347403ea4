import QtQuick
import Tessellane.Components
import Tessellane.Settings

// The terms under which others have given what they made.
Page {
    id: page

    required property var licence

    title: licence.name
    subtitle: licence.licence
    actions: IconButton {
        icon.name: "open_in_new"
        text: Texts.translate("aboutUsLicenceSource")
        onClicked: WebPages.open(page.licence.source)
    }

    ColumnPane {
        Repeater {
            model: Licences.textOf(page.licence.file)

            Label {
                required property string modelData

                width: parent.width
                text: modelData
                size: 13
                wrapMode: Text.Wrap
            }
        }
    }
}
