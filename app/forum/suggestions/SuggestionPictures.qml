import QtQuick
import Tessellane.Components

// Pictures that one can look at closely.
Flow {
    id: pictures

    property var addresses

    spacing: 8

    Repeater {
        model: pictures.addresses

        Pressable {
            required property string modelData
            required property int index

            text: Texts.translate("imagePreviewTitle")
            focusRadius: 12
            Accessible.description: String(index + 1)
            onClicked: Layers.open("Tessellane.Components/PictureViewer",
                                   {pictures: pictures.addresses.map(url => ({url})), index})

            contentItem: NetworkImageView {
                implicitWidth: Math.min(104, Math.floor((pictures.width - 2 * pictures.spacing) / 3))
                implicitHeight: implicitWidth
                radius: 12
                address: parent.modelData
            }
        }
    }
}
