import {
  AndroidConfig,
  CodeGenerator,
  type ConfigPlugin,
  withMainApplication,
} from 'expo/config-plugins';

const IMPORTS = [
  'com.facebook.react.modules.network.OkHttpClientProvider',
  'java.util.concurrent.TimeUnit',
  'okhttp3.ConnectionPool',
  'okhttp3.RequestBody',
  'okhttp3.RequestBody.Companion.toRequestBody',
  'okio.BufferedSink',
];

const SET_HTTP_CLIENT = {
  tag: 'set-http-client',
  anchor: /^ *loadReactNative\(this\)$/,
  offset: 0,
  comment: '    //',
  newSrc: `    OkHttpClientProvider.setOkHttpClientFactory {
      val connections = ConnectionPool()
      OkHttpClientProvider.createClientBuilder()
        .connectionPool(connections)
        // Finds a connection that died with the phone's last network. More often, it would end slow transfers.
        .pingInterval(30, TimeUnit.SECONDS)
        .addInterceptor { chain ->
          val request = chain.request()
          val body = request.body ?: if (request.method == "DELETE") ByteArray(0).toRequestBody() else null
          if (body == null) {
            chain.proceed(request)
          } else {
            // The server may just have closed an idle connection, and there is no second try.
            connections.evictAll()
            val sentOnce = object : RequestBody() {
              override fun contentType() = body.contentType()
              override fun contentLength() = body.contentLength()
              override fun writeTo(sink: BufferedSink) = body.writeTo(sink)
              override fun isOneShot() = true
            }
            chain.proceed(request.newBuilder().method(request.method, sentOnce).build())
          }
        }
        .build()
    }`,
};

/**
 * The HTTP client that Android gives React Native sends a change again when its answer is lost, so
 * coins would be given twice. This one sends each change once, and keeps no answers on the phone.
 */
const withHttpClient: ConfigPlugin = (config) =>
  withMainApplication(config, (project) => {
    const file = project.modResults;
    const src = AndroidConfig.CodeMod.addImports(file.contents, IMPORTS, false);
    // Throws when the project's template no longer holds the anchor.
    file.contents = CodeGenerator.mergeContents({ ...SET_HTTP_CLIENT, src }).contents;
    return project;
  });

export default withHttpClient;
