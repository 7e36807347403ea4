import QtQuick
import Tessellane.Components
import Tessellane.Forum

// What whoever has begun a topic shows to explain it.
Flow {
    id: examples

    required property var addresses
    readonly property int columns: Math.max(3, Math.min(Math.floor(width / 84), 9))

    visible: addresses.length > 0
    spacing: 8

    Repeater {
        model: examples.addresses

        BlockPressable {
            id: example

            required property string modelData
            required property int index

            width: Math.floor((examples.width - (examples.columns - 1) * examples.spacing) / examples.columns)
            implicitHeight: width
            hasShadow: false
            text: Texts.translate("homeworkPhotoOpen", {number: index + 1})
            onClicked: Layers.open("Tessellane.Components/PictureViewer",
                                   {pictures: examples.addresses.map(url => ({url})), index})

            TopicPicture { width: parent.width; address: example.modelData }
        }
    }
}
