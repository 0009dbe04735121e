Pod::Spec.new do |s|
  s.name             = 'FaceDetection'
  s.version          = '1.0.0'
  s.summary          = 'Finds faces in the frames of the camera during a call.'
  s.author           = 'Mivo'
  s.homepage         = 'https://docs.expo.dev/modules/'
  s.platforms        = { :ios => '16.4' }
  s.swift_version    = '5.9'
  s.source           = { git: '' }
  s.static_framework = true

  s.dependency 'ExpoModulesCore'
  s.dependency 'stream-react-native-webrtc'

  s.frameworks          = 'Vision'
  s.source_files        = '**/*.swift'
  s.pod_target_xcconfig = { 'DEFINES_MODULE' => 'YES' }
end
